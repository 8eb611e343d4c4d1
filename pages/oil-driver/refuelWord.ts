import { platformTime, type ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';

type Word = { serialNo: string; givenAt: number; countsFor: number };

/** Milliseconds that a payment takes at the bank, plus a few seconds. */
const payingTime = 20_000;
/**
 * Milliseconds after which a payment must have ended. If the platform still asks for the driver's decision then, it has
 * lost the decision.
 */
const longestPayment = 600_000;
/** Milliseconds that the driver waits at the pump for a payment that the platform does not confirm. */
const longestWait = 120_000;

const newest = () => SyncStorage.getItem<Word>(cache.CONFIRMED_REFUEL);
const keep = (serialNo: string, countsFor: number) =>
  SyncStorage.setItem(cache.CONFIRMED_REFUEL, { serialNo, givenAt: platformTime(), countsFor } satisfies Word);

function isWithin(serialNo: string, time?: number) {
  const word = newest();
  // Use `Math.abs`, so that the driver is asked again even if the clock was set back.
  return word?.serialNo === serialNo && Math.abs(platformTime() - word.givenAt) < (time ?? word.countsFor);
}

/**
 * The driver's latest decision to pay for or refuse a fuel purchase, stored in case they close the app. The platform
 * keeps asking until the payment has ended. A driver who is asked again would think that they have to pay twice.
 */
export const refuelWord = {
  newest,
  isOn: (serialNo: string) => newest()?.serialNo === serialNo,
  sent: (serialNo: string) => keep(serialNo, payingTime),
  /**
   * If no reply arrived, the platform may still have received the decision, so the driver is not asked again until
   * `payingTime` has passed. If the platform refused the decision, the driver may be asked again at once.
   */
  answered(serialNo: string, reply?: ServerReply) {
    if (reply?.success) return keep(serialNo, longestPayment);
    return keep(serialNo, reply?.code ? 0 : payingTime);
  },
  forget: () => SyncStorage.removeItem(cache.CONFIRMED_REFUEL),
  /** Whether the decision still counts. If so, the driver must not be asked again. */
  counts: (serialNo: string) => isWithin(serialNo),
  isRecent: (serialNo: string) => isWithin(serialNo, longestWait),
  /**
   * Whether a payment may be in progress even though the platform does not report it. False after the platform has
   * refused the driver's decision.
   */
  mayPay: (serialNo: string) => isWithin(serialNo, longestWait) && newest()?.countsFor !== 0,
};
