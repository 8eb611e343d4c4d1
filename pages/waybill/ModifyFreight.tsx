import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { showWheels } from '@/app/host';
import { goBack, refresh, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { typedFigure } from '@/app/utils';
import {
  BottomSubmitBar,
  FormInput,
  FormSelect,
  Loaded,
  RetryKey,
  Text,
  TextInput,
  Touchable,
  useServerData,
  useUnits,
} from '@/common';
import { Picture } from '@/images';

import { LossAllowanceModal } from './parts/LossAllowanceModal';
import { lossFault } from './parts/lossTerms';
import { type LossTerms, lossText } from './parts/lossText';

type Figure = number | string | null;
type CostTerms = LossTerms & {
  freightConsignorPer?: Figure;
  freightUnit?: string;
  oilCardMoney?: Figure;
  goodsCostMoney?: Figure;
  messageCost?: Figure;
  /** Code 2 makes the share of the oil card a percentage. */
  oilCardAmountType?: { code?: number } | null;
};

/** Changes what the cargo owner pays for one waybill. */
export function ModifyFreight({ route }: ScreenProps<'ModifyFreight'>) {
  const { transportId } = route.params;
  const answer = useServerData(() => api.dispatch.getWaybillDetailAll<CostTerms>({ transportId }), transportId);
  // An empty form would write its zeros over the agreed fees.
  return <Loaded answer={answer}>{(waybill) => <TermsForm waybill={waybill} transportId={transportId} />}</Loaded>;
}

/** The terms that are changed here, out of everything that a waybill has. */
const termsOf = ({ freightUnit, deductibleMode, ...waybill }: CostTerms) => ({
  freightConsignorPer: waybill.freightConsignorPer ?? '',
  freightUnit: freightUnit || 'ton',
  deductibleMode: deductibleMode ?? 1,
  deductibleNum: waybill.deductibleNum,
  deductibleUnit: waybill.deductibleUnit ?? '',
  lossesAmount: waybill.lossesAmount,
  lossesUnit: waybill.lossesUnit ?? '',
  oilCardMoney: waybill.oilCardMoney ?? '',
  goodsCostMoney: waybill.goodsCostMoney ?? '',
  messageCost: waybill.messageCost ?? '',
});

function TermsForm({ waybill, transportId }: { waybill: CostTerms; transportId: string }) {
  const { units, unitName, retry } = useUnits();
  const [terms, setTerms] = useState(() => termsOf(waybill));
  // Each opening of the sheet starts from the terms as they are then.
  const [sheet, setSheet] = useState({ isOpen: false, openings: 0 });
  const change = (fields: Partial<typeof terms>) => setTerms((now) => ({ ...now, ...fields }));
  const closeSheet = () => setSheet((now) => ({ ...now, isOpen: false }));

  const pickUnit = () =>
    void showWheels({
      columns: [units.map(({ name }) => name)],
      selected: [unitName(terms.freightUnit)],
      onConfirm: (_, [position]) => change({ freightUnit: String(units[position].code) }),
    });

  async function submit() {
    const fault = lossFault(terms);
    if (fault) return tip(fault);
    const { oilCardMoney, goodsCostMoney, messageCost } = terms;
    const reply = await api.supply.updateWaybillCostInfo({
      ...terms,
      oilCardMoney: oilCardMoney || 0,
      goodsCostMoney: goodsCostMoney || 0,
      messageCost: messageCost || 0,
      transportId,
    });
    if (!reply.success) return tip(reply.msg);
    tip('修改成功');
    refresh('TransportOrderMain');
    goBack();
  }

  const fee = (label: string, field: 'oilCardMoney' | 'goodsCostMoney' | 'messageCost', unit = '元') => (
    <FormInput
      label={label}
      labelWidth={styles.labelWidth}
      keyboardType="decimal-pad"
      value={terms[field]}
      onChange={(typed) => change({ [field]: typedFigure(typed) })}
      iconVisible
      renderRight={() => <Text style={styles.unit}>{unit}</Text>}
      style={field === 'messageCost' && styles.last}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.card}>
          <Text style={styles.label}>
            <Text style={styles.star}>* </Text>
            运费单价（货主）
          </Text>
          <View style={styles.price}>
            <TextInput
              accessibilityLabel="运费单价（货主）"
              value={String(terms.freightConsignorPer ?? '')}
              onChangeText={(typed) => change({ freightConsignorPer: typedFigure(typed) })}
              placeholder="请输入金额"
              placeholderTextColor={Colors.text2}
              keyboardType="decimal-pad"
              style={styles.amount}
            />
            {retry ? (
              <RetryKey onRetry={retry} />
            ) : (
              <Touchable accessibilityRole="button" disabled={!units.length} onPress={pickUnit} style={styles.unitBox}>
                <Text style={styles.unitText}>{`元/${unitName(terms.freightUnit)}`}</Text>
                <Picture name="iconBottom" size={px2dp(24)} />
              </Touchable>
            )}
          </View>
          <FormSelect
            label="损耗免赔"
            required
            selected={{ value: lossText(terms, unitName) }}
            onPress={() => setSheet(({ openings }) => ({ isOpen: true, openings: openings + 1 }))}
            style={styles.last}
          />
        </View>
        <View style={styles.card}>
          {fee('应收油卡', 'oilCardMoney', waybill.oilCardAmountType?.code === 2 ? '%' : '元')}
          {fee('提/送货费', 'goodsCostMoney')}
          {fee('信息费', 'messageCost')}
        </View>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={submit} />
      <LossAllowanceModal
        key={sheet.openings}
        visible={sheet.isOpen}
        terms={terms}
        onClose={closeSheet}
        onDone={(agreed) => {
          change(agreed);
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
  label: { marginTop: px2dp(28), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  star: { color: Colors.danger4 },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  amount: { flex: 1, minWidth: 0, height: px2dp(120), fontSize: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  unitBox: {
    height: px2dp(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill3,
  },
  unitText: { fontSize: px2dp(28), color: Colors.text5 },
  last: { marginBottom: 0, borderBottomWidth: 0 },
  labelWidth: { width: px2dp(220) },
  unit: { width: px2dp(48), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4, textAlign: 'right' },
});
