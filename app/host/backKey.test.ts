import { onBackKey } from './backKey';

const tap = () => ['pointerdown', 'click'].forEach((type) => dispatchEvent(new Event(type)));
/** Simulates the browser's back button, which can go back several history entries at once. */
async function goBack(entryCount = 1) {
  history.go(-entryCount);
  await new Promise((resolve) => setTimeout(resolve, 50));
}

test('the back button calls the newest listener first, and leaves the app if no listener handles it', async () => {
  const calledListeners: string[] = [];
  const addListener = (name: string, isHandled: boolean) =>
    onBackKey(() => {
      calledListeners.push(name);
      return isHandled;
    });
  const unsubscribeFunctions = [addListener('screen', false), addListener('box', true)];
  tap();
  // Browsers skip history entries that a page adds without a tap, so the app must not add any here.
  const pushState = jest.spyOn(history, 'pushState');
  await goBack();
  await goBack();
  // Some browsers skip all but one of the entries that a page adds during a single tap. Simulate this: one press goes
  // back several entries at once.
  await goBack(history.length - 1);
  await goBack();
  expect(calledListeners).toEqual(['box', 'box', 'box', 'box']);
  expect(pushState).not.toHaveBeenCalled();

  unsubscribeFunctions[1]();
  const historyGo = jest.spyOn(history, 'go');
  await goBack();
  expect(calledListeners.slice(4)).toContain('screen');
  expect(history.state).toBeNull();
  expect(historyGo).toHaveBeenLastCalledWith(-1);
  unsubscribeFunctions[0]();
});
