import { Colors } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import type { PictureName } from '@/images';

type StateStyle = { icon: PictureName; color: string; stamp?: PictureName };

const acceptedStyle: StateStyle = { icon: 'iconSuccessGreen', color: Colors.success4, stamp: 'iconAdoptGreen' };
const applicantStateStyles: Partial<Record<number, StateStyle>> = {
  1: { icon: 'iconWaitBlue', color: Colors.primary4, stamp: 'iconInReviewBlue' },
  2: acceptedStyle,
  3: { icon: 'refuseRed', color: Colors.danger3, stamp: 'iconStampRed' },
  4: acceptedStyle,
  5: acceptedStyle,
};

/** Returns how a state looks to the applicant. Applicants' states have different codes from the provider's. */
export const applicantStateStyleOf = (code?: number): StateStyle =>
  applicantStateStyles[code ?? 0] ?? { icon: 'iconSucceedGray', color: Colors.text3 };

/** The states of a quotation, as the provider sees them. */
export const quotationStateCodes = {
  toBeQuoted: 0,
  inReview: 2,
  toBeConfirmed: 5,
  confirmed: 7,
  insured: 10,
  refused: 12,
  cancelled: 20,
} as const;

export const quotationStateOptions = [
  { name: '待审核', val: quotationStateCodes.inReview },
  { name: '待确认', val: quotationStateCodes.toBeConfirmed },
  { name: '已确认', val: quotationStateCodes.confirmed },
  { name: '审核拒绝', val: quotationStateCodes.refused },
  { name: '已取消', val: quotationStateCodes.cancelled },
];

const highlightedStateCodes: number[] = [
  quotationStateCodes.toBeQuoted,
  quotationStateCodes.inReview,
  quotationStateCodes.toBeConfirmed,
  quotationStateCodes.refused,
];

/** Returns the text and colour of a state in one of the provider's two lists: quotations, or policies to issue. */
export function providerStateBadgeOf(state: EnumValue | null | undefined, isPolicyView: boolean, isInHistory = false) {
  const isHighlighted = isPolicyView
    ? state?.code === quotationStateCodes.confirmed
    : state !== undefined && highlightedStateCodes.includes(state?.code ?? -1);
  return {
    text:
      isPolicyView && !isInHistory && state?.code === quotationStateCodes.confirmed ? '待投保' : (state?.name ?? ''),
    color: isHighlighted ? '#FF6500' : '#A2A2A3',
  };
}

/** Returns the icon next to the state at the top of a quotation. */
export function quotationStateIconOf(code: number | undefined, isPolicyView: boolean): PictureName | undefined {
  if (code === quotationStateCodes.cancelled) return 'base-icon-x-circle';
  if (code === quotationStateCodes.insured || (code === quotationStateCodes.confirmed && !isPolicyView))
    return 'iconSuccessGreen';
  return code === undefined || code === quotationStateCodes.refused ? undefined : 'iconWaitYellow';
}
