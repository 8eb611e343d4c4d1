import { getPlatformTime, type ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';

type Decision = { serialNo: string; givenAt: number; countsFor: number };

/** Milliseconds that a payment takes at the bank, plus a few seconds. */
const paymentDurationMs = 20_000;
/**
 * Milliseconds after which a payment must have ended. If the platform still asks for the driver's decision then, it has
 * lost the decision.
 */
const maxPaymentMs = 600_000;
/** Milliseconds that the driver waits at the pump for a payment that the platform does not confirm. */
const maxWaitMs = 120_000;

const getLatest = () => SyncStorage.getItem<Decision>(cache.REFUEL_DECISION);
const saveDecision = (serialNo: string, validityMs: number) =>
  SyncStorage.setItem(cache.REFUEL_DECISION, {
    serialNo,
    givenAt: getPlatformTime(),
    countsFor: validityMs,
  } satisfies Decision);

function wasDecidedWithin(serialNo: string, maxAgeMs?: number) {
  const decision = getLatest();
  // Use `Math.abs`, so that the driver is asked again even if the clock was set back.
  return (
    decision?.serialNo === serialNo && Math.abs(getPlatformTime() - decision.givenAt) < (maxAgeMs ?? decision.countsFor)
  );
}

/**
 * The driver's latest decision to pay for or refuse a fuel purchase, stored in case they close the app. The platform
 * keeps asking until the payment has ended. A driver who is asked again would think that they have to pay twice.
 */
export const refuelDecision = {
  getLatest,
  isAbout: (serialNo: string) => getLatest()?.serialNo === serialNo,
  markSent: (serialNo: string) => saveDecision(serialNo, paymentDurationMs),
  /**
   * If no reply arrived, the platform may still have received the decision, so the driver is not asked again until
   * `paymentDurationMs` has passed. If the platform refused the decision, the driver may be asked again at once.
   */
  saveReply(serialNo: string, reply?: ServerReply) {
    if (reply?.success) return saveDecision(serialNo, maxPaymentMs);
    return saveDecision(serialNo, !reply || reply.isLost ? paymentDurationMs : 0);
  },
  forget: () => SyncStorage.removeItem(cache.REFUEL_DECISION),
  /** Whether the decision still counts. If so, the driver must not be asked again. */
  isValid: (serialNo: string) => wasDecidedWithin(serialNo),
  isRecent: (serialNo: string) => wasDecidedWithin(serialNo, maxWaitMs),
  /**
   * Whether the platform may still be processing the purchase even though it does not report it. False after the
   * platform has refused the driver's decision.
   */
  mayBePending: (serialNo: string) => wasDecidedWithin(serialNo, maxWaitMs) && getLatest()?.countsFor !== 0,
};
