import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { type AnnexItem, createAnnexItems } from '@/business/receipt';
import { HeaderButton, Loaded, QVHeader, useServerData } from '@/common';
import { Redirect } from '@/common/page/Redirect';

import type { CostRecord } from '../costs';
import { isAgain, lookUpReports, type ReportParams } from '../reports';
import type { ReportStart } from '../useReport';

import { ReportForm } from './ReportForm';

type ReportPageProps = { params: ReportParams; isFuelForm?: boolean };

/** Loads the attachments that a cost requires and, for a report that is submitted again, its earlier content. */
async function startOf(params: ReportParams, isFuelForm: boolean): Promise<ServerReply<ReportStart>> {
  const { costTypeId } = params.data ?? {};
  const reply = await api.fleet.listCostTypeConfig<AnnexItem[] | null>({ costTypeId, isDefault: 2 });
  if (!reply.success) return { ...reply, data: undefined };
  const fresh = { ...reply, data: { items: createAnnexItems(reply.data) } };
  if (!isAgain(params)) return fresh;

  const { costOilId, costVerifyId } = params;
  const stored = await requireData(
    isFuelForm
      ? api.supply.queryCostOilRecordDetail<CostRecord>({ costOilId })
      : api.supply.queryCostVerifyRecordDetatil<CostRecord>({ costVerifyId }), // sic
  );
  if (stored.success) {
    return { ...stored, data: { record: stored.data, items: stored.data.annexBusinessRelationList ?? [] } };
  }
  // No reply arrived. The page offers to load the earlier content again, so that the driver does not have to retype it.
  if (!stored.code) return { ...stored, data: undefined };
  tip(stored.msg);
  return fresh;
}

/** Lets a driver report a cost. If the type of cost is unknown, the driver selects it first. */
export function ReportPage({ params, isFuelForm = false }: ReportPageProps) {
  return params.data ? (
    <Report params={params} isFuelForm={isFuelForm} />
  ) : (
    <Redirect routeName="DriverExpenseTpyeList" />
  );
}

function Report({ params, isFuelForm = false }: ReportPageProps) {
  const { data: type = {}, routerFrom, oilInfo, costVerifyId, costOilId } = params;
  const about = [type.costTypeId, costVerifyId, costOilId, isAgain(params)];
  const answer = useServerData(() => startOf(params, isFuelForm), about);
  const isPaid = Boolean(Number(oilInfo?.oilCount ?? 0));
  const hasRecords = routerFrom !== 'MessageCenterList' && !isPaid;
  const fuel = type.code === 'ureaCost' ? '尿素' : '油费';

  return (
    <View style={styles.page}>
      <QVHeader
        title={`${isFuelForm ? fuel : (type.name ?? '')}上报`}
        renderRight={() => hasRecords && <HeaderButton text="上报记录" onClick={() => lookUpReports(type.code)} />}
      />
      <Loaded result={answer}>
        {(start) => <ReportForm key={String(about)} params={params} start={start} isFuelForm={isFuelForm} />}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
