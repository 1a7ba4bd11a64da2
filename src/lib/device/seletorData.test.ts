import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { escolherData } from './seletorData';

type Abertura = Parameters<typeof DateTimePickerAndroid.open>[0];
const abrir = jest.mocked(DateTimePickerAndroid.open);

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2025-03-10T01:30:00Z') });
  // The user confirms what the picker opened with.
  abrir.mockImplementation(({ value, onValueChange }: Abertura) =>
    onValueChange?.({ nativeEvent: { timestamp: value.getTime(), utcOffset: -180 } }, value),
  );
});
afterEach(() => jest.useRealTimers());

test('the calendar opens on the given day, inside the limits, and on today when it is unreadable', async () => {
  expect(await escolherData({ valor: '2025-01-31' })).toBe('2025-01-31');
  expect(await escolherData({ valor: '31/01/2025' })).toBe('2025-03-09');
  expect(await escolherData({ valor: '2025-01-31', minimo: '2025-03-20' })).toBe('2025-03-20');
  expect(await escolherData({ valor: null, maximo: '2024-12-31' })).toBe('2024-12-31');
});

test('giving up gives nothing', async () => {
  abrir.mockImplementation(({ onDismiss }: Abertura) => onDismiss?.());
  expect(await escolherData({ valor: '2025-01-31' })).toBeNull();
});
