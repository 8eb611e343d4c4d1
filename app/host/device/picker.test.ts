/*
 * Imitates the browser's file chooser: a touch of the page followed by one second stands for a
 * cancel, and a `change` event on the file input for a picture.
 */
import { picker } from './picker';

const touchPage = () => dispatchEvent(new Event('pointerdown'));

test('a browser that does not tell of a cancel leaves nobody waiting; a picture that was taken arrives', async () => {
  jest.useFakeTimers();
  URL.createObjectURL = () => 'blob:1';

  const cancelled = picker.pictures(undefined, 1);
  touchPage();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await cancelled).toEqual([]);

  const taken = picker.pictures(undefined, 1);
  touchPage();
  const input = document.querySelector('input')!;
  // `files` can't be filled by plain assignment, so the property is redefined.
  Object.defineProperty(input, 'files', { value: [new File([], 'a.jpg')] });
  input.dispatchEvent(new Event('change'));
  expect(await taken).toEqual([{ path: expect.stringContaining('blob:1') }]);
});
