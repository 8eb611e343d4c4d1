import { onBackKey } from './backKey';

const tap = () => ['pointerdown', 'click'].forEach((part) => dispatchEvent(new Event(part)));
/** What the browser does at a press of its key: it takes so many entries away. */
async function press(entries = 1) {
  history.go(-entries);
  await new Promise((resolve) => setTimeout(resolve, 50));
}

test('the newest listener is asked first, once at each press, also without a touch between; what nobody wants leaves', async () => {
  const asked: string[] = [];
  const listen = (name: string, wants: boolean) =>
    onBackKey(() => {
      asked.push(name);
      return wants;
    });
  const stops = [listen('screen', false), listen('box', true)];
  tap();
  // Browsers skip what is made without a tap.
  const made = jest.spyOn(history, 'pushState');
  await press();
  await press();
  // Some of them skip all but one of the entries that a single tap has made.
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
