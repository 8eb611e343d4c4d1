/*
 * Prepares a cost report and wraps the form in a page with a title. The loader fetches the
 * attachments for the cost type and, when a report is sent again, tries to replace that blank
 * start with the stored record. Its reply goes through useServerData and Loaded to the form. The
 * form's key combines the cost type, both ids and the resubmission flag, so switching to another
 * report remounts it with fresh state.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { createAnnexItems } from '@/business/receipt';
import { HeaderButton, Loaded, QVHeader, useServerData } from '@/common';
import { Redirect } from '@/common/page/Redirect';

import { isResubmission, openRecords, type ReportParams } from '../reports';
import type { InitialReport } from '../useReportForm';

import { CostReportForm } from './CostReportForm';

type ReportFormPageProps = { params: ReportParams; isFuelOrUrea?: boolean };

/** Loads the attachments that a cost requires and, for a report that is submitted again, its earlier content. */
async function loadInitialReport(
  costTypeId: string | undefined,
  { costOilId, costVerifyId }: Pick<ReportParams, 'costOilId' | 'costVerifyId'>,
  isSubmittedAgain: boolean,
  isFuelOrUrea: boolean,
): Promise<ServerReply<InitialReport>> {
  const reply = await api.fleet.listCostTypeConfig({ costTypeId, isDefault: 2 });
  // The failed reply is passed on with its data cleared, because its type has to match a reply
  // that carries an initial report.
  if (!reply.success) return { ...reply, data: undefined };
  // This blank start serves two cases: a new report, and a resubmission whose stored content the
  // server would not give.
  const emptyReportReply = { ...reply, data: { items: createAnnexItems(reply.data) } };
  if (!isSubmittedAgain) return emptyReportReply;

  const storedReply = await requireData(
    isFuelOrUrea
      ? api.supply.queryCostOilRecordDetail({ costOilId })
      : api.supply.queryCostVerifyRecordDetatil({ costVerifyId }), // sic
  );
  if (storedReply.success) {
    // The stored attachments replace the configured ones entirely and are not merged with them. A
    // record without any gives an empty list.
    return {
      ...storedReply,
      data: { record: storedReply.data, items: storedReply.data.annexBusinessRelationList ?? [] },
    };
  }
  // No reply arrived. The page offers to load the earlier content again, so that the driver does not have to retype it.
  if (storedReply.isLost) return storedReply;
  // The server did answer but refused, so the driver sees its message and continues with a blank
  // form.
  tip(storedReply.msg);
  return emptyReportReply;
}

/** Lets a driver report a cost. If the type of cost is unknown, the driver selects it first. */
export function ReportFormPage({ params, isFuelOrUrea = false }: ReportFormPageProps) {
  // The check stands in this outer component because hooks cannot be called conditionally. The
  // inner one can then load at once, knowing that params.data exists.
  return params.data ? (
    <ReportFormWithHeader params={params} isFuelOrUrea={isFuelOrUrea} />
  ) : (
    <Redirect routeName="DriverExpenseTpyeList" />
  );
}

function ReportFormWithHeader({ params, isFuelOrUrea = false }: ReportFormPageProps) {
  const { data: type = {}, routerFrom, oilInfo, costVerifyId, costOilId } = params;
  const isSubmittedAgain = isResubmission(params);
  const result = useServerData(
    loadInitialReport,
    type.costTypeId,
    { costOilId, costVerifyId },
    isSubmittedAgain,
    isFuelOrUrea,
  );
  // A quantity above zero, such as '30', marks a report that follows a purchase. An absent
  // oilInfo, or the empty one that a resubmission passes, counts as 0 and gives false.
  const isFromFuelPurchase = Boolean(Number(oilInfo?.oilCount ?? 0));
  const showsRecordsButton = routerFrom !== 'MessageCenterList' && !isFromFuelPurchase;
  // Used in the title of fuel and urea reports only. Any code other than ureaCost reads as 油费,
  // including a missing one.
  const kindName = type.code === 'ureaCost' ? '尿素' : '油费';

  return (
    <View style={styles.page}>
      <QVHeader
        title={`${isFuelOrUrea ? kindName : (type.name ?? '')}上报`}
        renderRight={() =>
          showsRecordsButton && <HeaderButton text="上报记录" onClick={() => openRecords(type.code)} />
        }
      />
      <Loaded result={result}>
        {(initialReport) => (
          <CostReportForm
            key={String([type.costTypeId, costVerifyId, costOilId, isSubmittedAgain])}
            params={params}
            initialReport={initialReport}
            isFuelOrUrea={isFuelOrUrea}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
