import { platformTime, type ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';

type Word = { serialNo: string; givenAt: number; countsFor: number };

/** What a payment takes at the bank, and some seconds more. */
const payingTime = 20_000;
/** When the platform still asks so long after it has heard his word, the word was lost there. */
const longestPayment = 600_000;
/** So long he waits at the pump for a payment that the platform does not confirm. */
const longestWait = 120_000;

const newest = () => SyncStorage.getItem<Word>(cache.CONFIRMED_REFUEL);
const keep = (serialNo: string, countsFor: number) =>
  SyncStorage.setItem(cache.CONFIRMED_REFUEL, { serialNo, givenAt: platformTime(), countsFor } satisfies Word);

function isWithin(serialNo: string, time?: number) {
  const word = newest();
  // A clock that is set back meanwhile must not keep the question away.
  return word?.serialNo === serialNo && Math.abs(platformTime() - word.givenAt) < (time ?? word.countsFor);
}

/**
 * On which refuel the driver has given his word, and how long it counts. The platform goes on asking while the money is on
 * its way, and he may have left the page or ended the app meanwhile: asked a second time, he would think that he has to pay
 * twice.
 */
export const refuelWord = {
  newest,
  isOn: (serialNo: string) => newest()?.serialNo === serialNo,
  sent: (serialNo: string) => keep(serialNo, payingTime),
  /** Where no reply has come, the platform may have heard him all the same. After a refusal it may ask him again at once. */
  answered(serialNo: string, reply?: ServerReply) {
    if (reply?.success) return keep(serialNo, longestPayment);
    return keep(serialNo, reply?.code ? 0 : payingTime);
  },
  forget: () => SyncStorage.removeItem(cache.CONFIRMED_REFUEL),
  /** Whether he is not to be asked again. */
  counts: (serialNo: string) => isWithin(serialNo),
  isRecent: (serialNo: string) => isWithin(serialNo, longestWait),
  /** Whether his money may just be on its way, though the platform says nothing of it. */
  mayPay: (serialNo: string) => isWithin(serialNo, longestWait) && newest()?.countsFor !== 0,
};
