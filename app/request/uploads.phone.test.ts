/*
 * Uploads a picture from the photo library to a sandbox server, and checks its reply.
 */
import { config } from '@/app/config';
import { DataModule } from '@/app/host';
import { startSandboxForApp } from '@/test/phone/app';

import { uploadImage } from '.';

test("uploads a picture from a phone's photo library to the file service", async () => {
  // `urlOf` joins host and path without a separator, hence the slash.
  config.host = `${await startSandboxForApp()}/`;
  const path = await new Promise<string>((resolve) => DataModule.chooseImage(resolve, 'album'));
  const reply = await uploadImage('upload?dirName=app', path);
  expect(reply).toMatchObject({ success: true, data: { localFileName: 'image.png' } });
});
