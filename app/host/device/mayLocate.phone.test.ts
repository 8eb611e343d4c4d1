/*
 * Runs `mayLocate` against a simulated iPhone: the tests set the fields of `phone`, and the mocked
 * location module answers from them. `mayLocate` remembers between calls whether it has asked, so
 * the tests depend on their order: the first one uses up the first request, and later requests
 * need the status `undetermined`.
 */
import { modules } from '@/test/phone/modules';

import { mayLocate } from './mayLocate';

/** An iPhone: it calls a position refused that is switched off as a whole, and asks only for what is not decided. */
const phone = { isOn: true, status: 'denied', answers: [] as string[], asked: 0 };
const now = async () => {
  const status = phone.isOn ? phone.status : 'denied';
  return { status, granted: status === 'granted' };
};
Object.assign(modules.ExpoLocation, {
  getForegroundPermissionsAsync: now,
  async requestForegroundPermissionsAsync() {
    phone.asked++;
    // An answer is taken from the list only while the permission is undecided, so a decided status
    // stays as it is.
    if ((await now()).status === 'undetermined') phone.status = phone.answers.shift()!;
    // Its question goes when it is locked, and nobody hears of that.
    return phone.status === 'undetermined' ? new Promise(() => {}) : now();
  },
  hasServicesEnabledAsync: async () => phone.isOn,
});

test('a position that is switched off as a whole is not taken for a refused one', async () => {
  expect(await mayLocate()).toBe(false);
  phone.isOn = false;
  expect(await mayLocate()).toBe(true);
});

test('who has switched it on, or had allowed it only once, is asked anew; who has refused is not', async () => {
  Object.assign(phone, { isOn: true, status: 'undetermined', answers: ['granted', 'denied'], asked: 0 });
  // Both calls run at once and share one request, so they use up a single answer, `granted`.
  expect(await Promise.all([mayLocate(), mayLocate()])).toEqual([true, true]);
  phone.status = 'undetermined';
  // The first call asks and gets `denied`. The second finds the refusal and doesn't ask, which
  // leaves the count at 2.
  expect([await mayLocate(), await mayLocate()]).toEqual([false, false]);
  expect(phone.asked).toBe(2);
});

test('a question that went when the phone was locked is asked anew, not waited for', async () => {
  jest.useFakeTimers();
  Object.assign(phone, { isOn: true, status: 'undetermined', answers: ['undetermined', 'granted'] });
  const ended = jest.fn();
  // The handlers are attached before the clock moves, so that the rejections after 60 seconds are
  // caught.
  for (const look of [mayLocate(), mayLocate()]) look.catch(ended);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(ended).toHaveBeenCalledTimes(2);
  expect(await mayLocate()).toBe(true);
});
