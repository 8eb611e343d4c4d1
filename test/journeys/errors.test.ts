/*
 * Checks that rejected promises reach the list of errors, both from a button's handler and from a
 * promise passed along with an event.
 */
import { journey } from './journey';

journey('an error in the code behind a button is reported, even after an `await`', async ({ page, errors, tap }) => {
  await page.waitForFunction(() => 'tarnvik' in globalThis);
  await page.evaluate(() => {
    const { msg } = globalThis.tarnvik;
    const fail = async (name: string) => {
      await new Promise((resolve) => setTimeout(resolve, 100));
      throw new Error(name);
    };
    async function okFn() {
      await new Promise((resolve) => setTimeout(resolve, 100));
      msg.emit('app:changed');
      // This promise is already running when it is emitted, and its delay starts just before that
      // of the next call. That is why 'reload' is expected before 'button'.
      msg.emit('app:reloading', fail('reload'));
      await fail('button');
    }
    msg.emit('app:messageBox', { isVisible: true, text: '确定提交？', okText: '确认提交', okFn });
  });
  await tap('确认提交');
  await page.waitForTimeout(1000);
  expect(errors.splice(0).map(({ message }) => message)).toEqual(['reload', 'button']);
});
