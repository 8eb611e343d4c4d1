import { journey } from './journey';

journey('the photo of a licence is large and in focus, and the camera opens only once', async ({ page, logIn }) => {
  await logIn('driver');
  await page.getByText('费用上报', { exact: true }).waitFor();
  await page.evaluate(() => {
    const seen = { opened: 0, focus: [] as unknown[] };
    const { getUserMedia } = MediaDevices.prototype;
    MediaDevices.prototype.getUserMedia = function (wish) {
      seen.opened++;
      return getUserMedia.call(this, wish);
    };
    const { applyConstraints } = MediaStreamTrack.prototype;
    MediaStreamTrack.prototype.applyConstraints = function (wish) {
      seen.focus.push(...(wish?.advanced ?? []).map((part) => (part as { focusMode?: string }).focusMode));
      return applyConstraints.call(this, wish);
    };
    const { msg } = globalThis.tarnvik;
    const photo = new Promise<string>((resolve) => {
      const take = ({ filePath }: { filePath: string }) => resolve(filePath);
      msg.on('certiCameraMsg', take as () => void);
    });
    Object.assign(globalThis, { seen, photo });
    msg.emit('router: goToNext', { routeName: 'CommonCertiCamera', cameraType: 'jsz' });
  });
  await page.getByRole('button', { name: '拍照' }).click();
  const taken = await page.evaluate(async () => {
    const { seen, photo } = globalThis as unknown as { seen: object; photo: Promise<string> };
    const picture = new Image();
    picture.src = await photo;
    await picture.decode();
    const isJpeg = (await (await fetch(picture.src)).text()).includes('JFIF');
    return { ...seen, isJpeg, width: picture.naturalWidth, height: picture.naturalHeight };
  });
  expect(taken).toEqual({ opened: 1, focus: ['continuous'], isJpeg: true, width: 1920, height: 1440 });
});
