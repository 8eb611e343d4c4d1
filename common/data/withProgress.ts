import { endProgress, showProgress } from '@/app/navigation';

/** Shows a notice that blocks the app while work is done; it goes whatever the outcome. */
export async function withProgress<Result>(text: string, work: () => Promise<Result>) {
  showProgress(text);
  try {
    return await work();
  } finally {
    endProgress();
  }
}
