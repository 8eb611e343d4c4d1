import type { SourceRecord } from '@/business/source';

import type { QuotaRow } from './quotas';

/** A source in its publisher's list. */
export type PublishedSource = Omit<SourceRecord, 'carQuota' | 'status'> & {
  status?: { code?: number; name?: string } | null;
  carQuota?: number;
  /** Vehicles that have registered; the platform may leave out a count of 0. */
  carQuotaSur?: number;
  carNums?: QuotaRow[] | null;
  /** Whether the carriers' types may still be changed. */
  carNumUpdateStatus?: boolean;
  /** Why the review has refused it. */
  reason?: string;
  createrName?: string;
};
