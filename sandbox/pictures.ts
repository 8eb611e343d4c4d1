/** A sample picture, drawn from what its file id says; nothing for the ids of uploaded files. */
export function samplePicture(_id: string): string | undefined {
  return undefined;
}
