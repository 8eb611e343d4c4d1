import type { EnumValue } from '@/app/utils';
import type { SourceCarrier, SourceRecord } from '@/business/source';

/** A source in its publisher's list. */
export type PublishedSource = SourceRecord & {
  status?: EnumValue | null;
  /** Number of vehicles that have signed up. The platform may leave it out if it is 0. */
  carQuotaSur?: number;
  carNums?: SourceCarrier[] | null;
  /** Whether the types of the carriers' limits (`assignType`) can still be changed. */
  carNumUpdateStatus?: boolean;
  /** Why the source was rejected in the review. */
  reason?: string;
  createrName?: string;
};
