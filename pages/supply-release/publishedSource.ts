import type { EnumValue } from '@/app/utils';
import type { SourceRecord } from '@/business/source';

import type { CarrierQuota } from './quotas';

/** A source in its publisher's list. */
export type PublishedSource = Omit<SourceRecord, 'carQuota' | 'status'> & {
  status?: EnumValue | null;
  carQuota?: number;
  /** Number of vehicles that have signed up. The platform may leave it out if it is 0. */
  carQuotaSur?: number;
  carNums?: CarrierQuota[] | null;
  /** Whether the types of the carriers' limits (`assignType`) can still be changed. */
  carNumUpdateStatus?: boolean;
  /** Why the source was rejected in the review. */
  reason?: string;
  createrName?: string;
};
