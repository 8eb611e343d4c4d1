/*
 * Loads one account change by its id and shows it on the shared detail page.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toShellAccountChangeDetails } from './recordDetails';

/** Details of a balance change on a Shell account. */
export function QvyhShellEntBalanceChangeDetail({ route }: ScreenProps<'QvyhShellEntBalanceChangeDetail'>) {
  // The title is the name of the change's type. The history page passes '' if the type is missing,
  // which leaves 详情 as the heading.
  const { enterpriseAccountChangeId, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      result={useServerData(api.energy.entAccountChangeDetailEnergyOilApp, { enterpriseAccountChangeId })}
      toDetails={(change) => toShellAccountChangeDetails(change, title)}
    />
  );
}
