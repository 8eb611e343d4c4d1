import { Colors } from '@/app/theme';
import type { PictureName } from '@/images';

/** A state and the platform's name for it. The code determines how it looks. */
export type State = { code: number; name: string };

type Look = { icon: PictureName; ink: string; stamp?: PictureName };

const accepted: Look = { icon: 'iconSuccessGreen', ink: Colors.success4, stamp: 'iconAdoptGreen' };
const applicantLooks: Partial<Record<number, Look>> = {
  1: { icon: 'iconWaitBlue', ink: Colors.primary4, stamp: 'iconInReviewBlue' },
  2: accepted,
  3: { icon: 'refuseRed', ink: Colors.danger3, stamp: 'iconStampRed' },
  4: accepted,
  5: accepted,
};

/** Returns how a state looks to the applicant. Applicants' states have different codes from the provider's. */
export const applicantLook = (code?: number): Look =>
  applicantLooks[code ?? 0] ?? { icon: 'iconSucceedGray', ink: Colors.text3 };

/** The states of a quotation, as the provider sees them. */
export const quotation = {
  toBeQuoted: 0,
  inReview: 2,
  toBeConfirmed: 5,
  confirmed: 7,
  insured: 10,
  refused: 12,
  cancelled: 20,
} as const;

export const quotationStates = [
  { name: '待审核', val: quotation.inReview },
  { name: '待确认', val: quotation.toBeConfirmed },
  { name: '已确认', val: quotation.confirmed },
  { name: '审核拒绝', val: quotation.refused },
  { name: '已取消', val: quotation.cancelled },
];

const open: number[] = [quotation.toBeQuoted, quotation.inReview, quotation.toBeConfirmed, quotation.refused];

/** Returns the text and colour of a state in one of the provider's two lists: quotations, or policies to issue. */
export function providerState(state: State | null | undefined, isTaking: boolean, isRecord = false) {
  const waits = isTaking
    ? state?.code === quotation.confirmed
    : state !== undefined && open.includes(state?.code ?? -1);
  return {
    text: isTaking && !isRecord && state?.code === quotation.confirmed ? '待投保' : (state?.name ?? ''),
    ink: waits ? '#FF6500' : '#A2A2A3',
  };
}

/** Returns the icon next to the state at the top of a quotation. */
export function stateIcon(code: number | undefined, isTaking: boolean): PictureName | undefined {
  if (code === quotation.cancelled) return 'base-icon-x-circle';
  if (code === quotation.insured || (code === quotation.confirmed && !isTaking)) return 'iconSuccessGreen';
  return code === undefined || code === quotation.refused ? undefined : 'iconWaitYellow';
}
