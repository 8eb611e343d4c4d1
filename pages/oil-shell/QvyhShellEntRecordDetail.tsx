/*
 * Shows one allocation, loaded by the id in the route. The shared view turns the reply into the
 * page's content, and the caption given here wins over one from that view because it is spread
 * last.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { allocationView, type CardAllocation, RecordDetailPage } from '@/common/oil';

/** One allocation of a Shell account to a sub-card. */
export function QvyhShellEntRecordDetail({ route }: ScreenProps<'QvyhShellEntRecordDetail'>) {
  const { userDistributionRecordId, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      id={userDistributionRecordId}
      load={() => api.energy.distributionDetail<CardAllocation>({ userDistributionRecordId })}
      view={(record) => ({ ...allocationView(record, title, false), caption: '金额(元)' })}
    />
  );
}
