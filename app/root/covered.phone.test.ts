/*
 * Runs the app in real time to check what covered screens cost and which tab stays active. Both
 * tests start from a freshly opened driver account.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { msg } from '@/app/navigation';
import { openApp } from '@/test/phone/app';

const delay = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

beforeEach(async () => {
  await openApp('driver');
  // From here on, React decides when it renders, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

test('an idle phone uses hardly any CPU, even with three pages on top of the home page', async () => {
  for (const routeName of ['Setting', 'UserInfo', 'UserNickName']) {
    msg.emit('router: goToNext', { routeName });
    await delay(1000);
  }
  const cpuTimesMs: number[] = [];
  // During the first second, the last page may still be rendering.
  while (cpuTimesMs.length < 3) {
    const usageBefore = process.cpuUsage();
    await delay(1000);
    const { user, system } = process.cpuUsage(usageBefore);
    // `cpuUsage` counts microseconds, so this is the CPU time in milliseconds for about one second
    // of waiting. The limit of 200 is roughly a fifth of one core.
    cpuTimesMs.push((user + system) / 1000);
  }
  // Taking the lowest of three samples keeps one burst of late work from failing the test.
  expect(Math.min(...cpuTimesMs)).toBeLessThan(200);
});

test('after quick taps on several tabs, only the last one is active', async () => {
  const tap = (text: string) => fireEvent.press(screen.getAllByText(text).at(-1)!);
  for (const text of ['运单', '我的', '首页', '运单']) {
    tap(text);
    await delay(500);
  }
  tap('我的');
  tap('首页');
  await delay(500);
  const isScreen = ({ type }: { type: unknown }) => type === 'RNSScreen';
  // The first screen found is skipped. Among the others, 2 means active and 0 inactive.
  const [, ...tabStates] = screen.UNSAFE_root.findAll(isScreen).map(({ props }) => props.activityState as number);
  expect(tabStates).toEqual([2, 0, 0]);
});
