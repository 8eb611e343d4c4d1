import { View } from 'react-native';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import { type ScreenProps, tip } from '@/app/navigation';
import { createSuccessReply, type FullReply } from '@/app/request';
import {
  type AnnexItem,
  cardFieldsWith,
  configCodeOf,
  isCargoSourceReport,
  type ReceiptCardData,
  withZeroTareIfUnweighed,
} from '@/business/receipt';
import { dueReportCodes, reportKindsByLoadingStatus } from '@/business/waybill';
import { listFrom, Notice, QVHeader, useServerData } from '@/common';

import { prepareCard, validateWaybillReport } from './checks';
import { WaybillReportForm } from './parts/WaybillReportForm';
import { useDueReport } from './useDueReport';
import { cardsOf } from './useReportEditor';

const noItemsReply: FullReply<AnnexItem[]> = createSuccessReply([]);

/**
 * Treats zeros as empty, because a tare of 0 would pass the check. Fields clear a zero when they lose focus, but on
 * phones, the tap on the submit button is handled before that.
 */
const withoutZeros = (card: ReceiptCardData): ReceiptCardData => ({
  ...card,
  ...Object.fromEntries(
    cardFieldsWith('number')
      .filter((field) => Number(card[field]) === 0)
      .map((field) => [field, '']),
  ),
});

/** The form for a loading or unloading report, with photos, weights and mileage. */
export function ReceiptUpload({ route }: ScreenProps<'ReceiptUpload'>) {
  const { data: waybill = {}, guideData: requirements } = route.params;
  const { waybillType = requirements.waybillType } = waybill;
  const loadingStatus =
    waybill.loadingStatus === dueReportCodes.loading ? dueReportCodes.loading : dueReportCodes.unloading;
  const { name, type } = reportKindsByLoadingStatus[loadingStatus]!;
  const { report, submit: send, ...form } = useDueReport(route, type);
  const configCode = isCargoSourceReport(requirements) ? undefined : configCodeOf({ waybillType, loadingStatus });

  const setItemsRef = useLatest(form.editor.setItems);
  /**
   * Loads the list of attachments that the report needs, such as photos, and adds it to what the driver has typed in
   * the meantime.
   */
  const itemsResult = useServerData(async (code: typeof configCode) => {
    if (code === undefined) return noItemsReply;
    const reply = await listFrom(api.expense.queryUploadConfigItem)({ configCode: code });
    if (reply.success) setItemsRef.current({ reportIndex: 0, cardIndex: 0 }, reply.data);
    return reply;
  }, configCode);

  function submit() {
    if (configCode !== undefined && itemsResult.loading) return tip('正在加载，请稍候');
    // Without this list, the report would be sent incomplete.
    if (itemsResult.failed) return itemsResult.reload();
    const cards = cardsOf(report).map(withoutZeros);
    const errorMessage = validateWaybillReport({ ...report, details: cards });
    if (errorMessage) return tip(errorMessage);
    return send(cards.map((card) => prepareCard(withZeroTareIfUnweighed(card, report), configCode)));
  }

  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={name} />
      <WaybillReportForm {...form} waybill={waybill} onSubmit={submit}>
        {itemsResult.failed ? <Notice text="需要上传的内容加载失败，点击重试" onPress={itemsResult.reload} /> : null}
      </WaybillReportForm>
    </View>
  );
}
