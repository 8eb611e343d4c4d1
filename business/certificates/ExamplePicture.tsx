import { settings } from '@/app/config';
import { Picture, type PictureName } from '@/images';

import { PaperPhoto } from './PaperPhoto';

/** A page of a certificate that has an example picture. */
export type ExamplePage = Extract<PictureName, `paper${string}` | `idcard${number}`>;

/** Shows how to photograph a page. Uses the platform's example photo or, if none is configured, our own drawing. */
export function ExamplePicture({ page, height = 100 }: { page: ExamplePage; height?: number }) {
  const { certificateExamples } = settings;
  if (!certificateExamples) return <Picture name={page} width="100%" height="100%" />;
  const address = certificateExamples.replace('{page}', page);
  return <PaperPhoto uri={height ? `${address}&x-oss-process=image/resize,h_${height}` : address} fit="contain" />;
}
