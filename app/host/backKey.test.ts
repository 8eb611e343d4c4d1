import { onBackKey } from './backKey';

const tap = () => ['pointerdown', 'click'].forEach((part) => dispatchEvent(new Event(part)));
/** Simulates the browser's back button, which can go back several history entries at once. */
async function press(entries = 1) {
  history.go(-entries);
  await new Promise((resolve) => setTimeout(resolve, 50));
}

test('the back button calls the newest listener first, and leaves the app if no listener handles it', async () => {
  const asked: string[] = [];
  const listen = (name: string, wants: boolean) =>
    onBackKey(() => {
      asked.push(name);
      return wants;
    });
  const stops = [listen('screen', false), listen('box', true)];
  tap();
  // Browsers skip history entries that a page adds without a tap, so the app must not add any here.
  const made = jest.spyOn(history, 'pushState');
  await press();
  await press();
  // Some browsers skip all but one of the entries that a page adds during a single tap. Simulate this: one press goes
  // back several entries at once.
  await press(history.length - 1);
  await press();
  expect(asked).toEqual(['box', 'box', 'box', 'box']);
  expect(made).not.toHaveBeenCalled();

  stops[1]();
  const leave = jest.spyOn(history, 'go');
  await press();
  expect(asked.slice(4)).toContain('screen');
  expect(history.state).toBeNull();
  expect(leave).toHaveBeenLastCalledWith(-1);
  stops[0]();
});
