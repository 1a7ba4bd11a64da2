import { janelasFechadas } from '@/ui/base/janelas';

/**
 * A link from outside opens its screen above those that are open. Android takes a window away for good when its
 * screen is covered, and the work in it: the link waits until whoever works there is done.
 */
export async function redirectSystemPath({ path, initial }: { path: string; initial: boolean }) {
  if (!initial) await janelasFechadas();
  return path;
}
