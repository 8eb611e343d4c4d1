import { endProgress, showProgress, withPageLock } from '@/app/navigation';

/** Locks the page and shows a progress message while a task runs. The message also disappears if the task fails. */
export async function withProgress<Result>(text: string, task: () => Promise<Result>) {
  showProgress(text);
  try {
    return await withPageLock(task);
  } finally {
    endProgress();
  }
}
