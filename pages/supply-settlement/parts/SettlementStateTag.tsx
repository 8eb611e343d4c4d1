/*
 * A state without an entry in `settlementStates` shows as a "-" tag.
 */
import { QVTag } from '@/common';

import { settlementStates } from '../settlements';

export function SettlementStateTag({ state }: { state?: number }) {
  const [name, tagType] = settlementStates[state ?? -1] ?? ['-', 'default'];
  return <QVTag name={name} type={tagType} size="small" />;
}
