import { settings } from '@/app/config';
import { Picture, type PictureName } from '@/images';

import { DocumentPhoto } from './DocumentPhoto';

/** A page of a certificate that has an example picture. */
export type ExamplePictureName = Extract<PictureName, `document${string}` | `example${string}` | `idcard${number}`>;

/** Shows how to photograph a page. Uses the platform's example photo or, if none is configured, our own drawing. */
export function ExamplePicture({ name, height = 100 }: { name: ExamplePictureName; height?: number }) {
  const { certificateExampleUrlTemplate } = settings;
  if (!certificateExampleUrlTemplate) return <Picture name={name} width="100%" height="100%" />;
  const url = certificateExampleUrlTemplate.replace('{page}', name);
  return <DocumentPhoto uri={height ? `${url}&x-oss-process=image/resize,h_${height}` : url} fit="contain" />;
}
