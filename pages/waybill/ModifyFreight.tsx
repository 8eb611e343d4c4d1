import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, remountPages, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { type Amount, cleanNumber } from '@/app/utils';
import { lossFieldGroups, lossModeCodes } from '@/business/freight';
import { WaybillHeading } from '@/business/waybill';
import { BottomSubmitBar, FormInput, FormSelect, Loaded, useFormRecord, useServerData, useUnits } from '@/common';

import type { CargoOwnerTerms, WaybillDetail } from './apiTypes';
import { CargoOwnerPrice } from './parts/CargoOwnerPrice';
import { LossAllowanceModal } from './parts/LossAllowanceModal';
import { validateLossTerms } from './parts/lossTerms';
import { summarizeLossTerms } from './parts/lossText';

/** The form for changing what the cargo owner pays for a waybill. */
export function ModifyFreight({ route }: ScreenProps<'ModifyFreight'>) {
  const { transportId } = route.params;
  const result = useServerData(api.dispatch.getWaybillDetailAll, { transportId });
  // The form is only shown after the data has loaded: an empty form would overwrite the agreed fees with zeros.
  return (
    <>
      <WaybillHeading {...route.params} />
      <Loaded result={result}>{(waybill) => <TermsForm waybill={waybill} transportId={transportId} />}</Loaded>
    </>
  );
}

/** Returns only those fields of a waybill that can be changed here. */
const termsOf = ({ freightUnit, deductibleMode, ...waybill }: WaybillDetail): Omit<CargoOwnerTerms, 'transportId'> => ({
  freightConsignorPer: waybill.freightConsignorPer ?? '',
  freightUnit: freightUnit || 'ton',
  deductibleMode: deductibleMode ?? lossModeCodes.quantity,
  deductibleNum: waybill.deductibleNum,
  deductibleUnit: waybill.deductibleUnit ?? '',
  lossesAmount: waybill.lossesAmount,
  lossesUnit: waybill.lossesUnit ?? '',
  oilCardMoney: waybill.oilCardMoney ?? '',
  goodsCostMoney: waybill.goodsCostMoney ?? '',
  messageCost: waybill.messageCost ?? '',
});

/** Returns the value to save for an empty fee: 0 if the fee was cleared, an empty string if there never was one. */
const toClearedFee = (previousFee?: Amount) => (String(previousFee ?? '') ? 0 : '');

const fieldGroups = [
  ['freightUnit', 'freightConsignorPer'],
  ['deductibleMode', 'deductibleNum', 'deductibleUnit'],
  ...lossFieldGroups,
] as const;

function TermsForm({ waybill, transportId }: { waybill: WaybillDetail; transportId: string }) {
  const { unitNameOf } = useUnits();
  const [terms, setTerms, , rebase] = useFormRecord(() => termsOf(waybill));
  // `openCount` is the React key for the sheet, so that it starts with the current terms each time it opens.
  const [sheet, setSheet] = useState({ isOpen: false, openCount: 0 });
  const change = (fields: Partial<typeof terms>) => setTerms((previous) => ({ ...previous, ...fields }));
  const closeSheet = () => setSheet((previous) => ({ ...previous, isOpen: false }));

  async function save(mergedTerms: typeof terms) {
    const reply = await api.supply.updateWaybillCostInfo({
      ...mergedTerms,
      oilCardMoney: mergedTerms.oilCardMoney || toClearedFee(waybill.oilCardMoney),
      goodsCostMoney: mergedTerms.goodsCostMoney || toClearedFee(waybill.goodsCostMoney),
      messageCost: mergedTerms.messageCost || toClearedFee(waybill.messageCost),
      transportId,
    });
    if (!reply.success) return tip(reply.msg);
    tip('修改成功');
    remountPages('TransportOrderMain');
    goBack();
  }

  async function submit() {
    const errorMessage = validateLossTerms(terms);
    // Accept a loss allowance of 0. Users can't enter it here, but it may have been agreed in the order.
    if (errorMessage && !String(terms.deductibleNum ?? '')) return tip(errorMessage);
    const currentReply = await requireData(api.dispatch.getWaybillDetailAll({ transportId }));
    if (!currentReply.success) return tip(currentReply.msg);
    const platformTerms = termsOf(currentReply.data);
    const mergedTerms = rebase(platformTerms, fieldGroups);
    if (mergedTerms.freightUnit === platformTerms.freightUnit) return save(mergedTerms);
    // A waybill has one price unit for both the cargo owner and the driver.
    showMessageBox({
      title: '提示',
      text: `计价单位将由“元/${unitNameOf(platformTerms.freightUnit)}”改为“元/${unitNameOf(mergedTerms.freightUnit)}”，该运单的司机运费也会按新单位计算，确定修改吗？`,
      okText: '确定修改',
      cancelText: '取消',
      okFn: () => save(mergedTerms),
    });
  }

  const renderFeeField = (label: string, field: 'oilCardMoney' | 'goodsCostMoney' | 'messageCost', unit = '元') => (
    <FormInput
      label={label}
      labelWidth={styles.labelWidth}
      keyboardType="decimal-pad"
      value={terms[field]}
      onChange={(text) => change({ [field]: cleanNumber(text) })}
      unit={unit}
      style={field === 'messageCost' && styles.lastRow}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.card}>
          <CargoOwnerPrice terms={terms} onChange={change} />
          <FormSelect
            label="损耗免赔"
            required
            selected={{ value: summarizeLossTerms(terms, unitNameOf) }}
            onPress={() => setSheet(({ openCount }) => ({ isOpen: true, openCount: openCount + 1 }))}
            style={styles.lastRow}
          />
        </View>
        <View style={styles.card}>
          {renderFeeField('应收油卡', 'oilCardMoney', waybill.oilCardAmountType?.code === 2 ? '%' : '元')}
          {renderFeeField('提/送货费', 'goodsCostMoney')}
          {renderFeeField('信息费', 'messageCost')}
        </View>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={submit} />
      <LossAllowanceModal
        key={sheet.openCount}
        visible={sheet.isOpen}
        terms={terms}
        onClose={closeSheet}
        onConfirm={(lossTerms) => {
          change(lossTerms);
          closeSheet();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: {
    margin: px2dp(24),
    marginBottom: 0,
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  lastRow: { marginBottom: 0, borderBottomWidth: 0 },
  labelWidth: { width: px2dp(220) },
});
