import { endProgress, showProgress, withPageLock } from '@/app/navigation';

/** Locks the page and shows a progress message while a task runs. The message disappears whatever the outcome. */
export async function withProgress<Result>(text: string, work: () => Promise<Result>) {
  showProgress(text);
  try {
    return await withPageLock(work);
  } finally {
    endProgress();
  }
}
