/*
 * Checks the fallback to 0; "12,50" gets it for its comma.
 */
import { numeroSeguro } from './valores';

test('a figure that is missing, or no finite number, counts as 0', () => {
  expect([7, '199.90', '12,50', '', null, undefined, Infinity].map(numeroSeguro)).toEqual([
    7, 199.9, 0, 0, 0, 0, 0,
  ]);
});
