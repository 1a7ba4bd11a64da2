import { janelasFechadas } from '@/ui/base/janelas';

/**
 * A link from outside opens its screen above those that are open. Android takes a window away for good when its
 * screen is covered, and the work in it: the link waits until whoever works there is done.
 *
 * Its parameters stay behind: by them screens hand over to each other whom to write to and what, which is no stranger's
 * to fill in. What the app opens itself doesn't pass here.
 */
export async function redirectSystemPath({ path, initial }: { path: string; initial: boolean }) {
  if (!initial) await janelasFechadas();
  return path.replace(/[?#].*$/s, '');
}
