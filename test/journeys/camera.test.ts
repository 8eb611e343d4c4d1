/*
 * Takes a licence photo in a real browser and checks the result. It first wraps the browser's
 * camera functions to count openings and record focus modes, then opens the camera page through
 * the app's event bus, taps the shutter, and measures the photo that the app reports back.
 */
import { journey } from './journey';

journey('the photo of a licence is large and in focus, and the camera opens only once', async ({ page, logIn }) => {
  await logIn('driver');
  await page.getByText('费用上报', { exact: true }).waitFor();
  await page.evaluate(() => {
    const cameraCalls = { openCount: 0, focusModes: [] as unknown[] };
    const { getUserMedia } = MediaDevices.prototype;
    // A function rather than an arrow, because the native method must be called with the original
    // this.
    MediaDevices.prototype.getUserMedia = function (constraints) {
      cameraCalls.openCount++;
      return getUserMedia.call(this, constraints);
    };
    const { applyConstraints } = MediaStreamTrack.prototype;
    MediaStreamTrack.prototype.applyConstraints = function (constraints) {
      cameraCalls.focusModes.push(
        ...(constraints?.advanced ?? []).map((constraintSet) => (constraintSet as { focusMode?: string }).focusMode),
      );
      return applyConstraints.call(this, constraints);
    };
    const { msg } = globalThis.tarnvik;
    // Subscribe before the camera page opens, so that the photo message can't be missed.
    const photoPathPromise = new Promise<string>((resolve) => {
      const handlePhoto = ({ filePath }: { filePath: string }) => resolve(filePath);
      msg.on('certiCameraMsg', handlePhoto as () => void);
    });
    // Kept on globalThis, because the second evaluate can't see the variables of this one.
    Object.assign(globalThis, { cameraCalls, photoPathPromise });
    msg.emit('router: goToNext', { routeName: 'CommonCertiCamera', cameraType: 'jsz' });
  });
  await page.getByRole('button', { name: '拍照' }).click();
  const result = await page.evaluate(async () => {
    const { cameraCalls, photoPathPromise } = globalThis as unknown as {
      cameraCalls: object;
      photoPathPromise: Promise<string>;
    };
    const image = new Image();
    image.src = await photoPathPromise;
    await image.decode();
    const isJpeg = (await (await fetch(image.src)).text()).includes('JFIF');
    return { ...cameraCalls, isJpeg, width: image.naturalWidth, height: image.naturalHeight };
  });
  expect(result).toEqual({ openCount: 1, focusModes: ['continuous'], isJpeg: true, width: 1920, height: 1440 });
});
