import { endProgress, showProgress, withPageLock } from '@/app/navigation';

/** Shows a notice on the page that waits for a work; it goes whatever the outcome. */
export async function withProgress<Result>(text: string, work: () => Promise<Result>) {
  showProgress(text);
  try {
    return await withPageLock(work);
  } finally {
    endProgress();
  }
}
