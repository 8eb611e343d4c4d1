/*
 * Draws the input form for one cost, while useReportForm holds the values, the attachments and the
 * submission. Each input passes its new content to change and shows what comes back in values, so
 * the component keeps no state of its own. The fuel flag replaces the date field with a quantity
 * field and, together with the cost type and the enterprise, decides whether the odometer reading
 * is asked for. The submit bar calls form.submit and stays disabled while form.canSubmit is false.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { settings } from '@/app/config';
import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount, cleanNumber } from '@/app/utils';
import { AnnexFields, FieldTitle, NumberField } from '@/business/receipt';
import { BottomSubmitBar, FormSelect } from '@/common';
import { Picture } from '@/images';

import { type ReportParams } from '../reports';
import { type InitialReport, useReportForm } from '../useReportForm';

type CostReportFormProps = { params: ReportParams; initialReport: InitialReport; isFuelOrUrea: boolean };

/**
 * Resolves to the chosen day, or to undefined after a warning when that day lies in the future.
 * The date field then falls back to the day it already had, so a rejected choice changes nothing.
 */
async function selectDay(costTime: string) {
  const day = await DataModule.selectDate({
    format: 'yyyy-MM-dd',
    title: '选取日期',
    themeColor: Colors.primary4,
    showFocusDateInfo: 0,
    defaultTime: costTime,
  });
  // Both sides are year-first and zero-padded, so comparing them as text gives calendar order:
  // '2024-05-09' sorts before '2024-05-10'. Today itself is allowed. An empty result is returned
  // without a warning.
  if (!day || day <= dayjs().format('YYYY-MM-DD')) return day;
  tip('费用产生日期不能大于当天');
}

/** A form for one cost, with the attachments that the platform requires for it. */
export const CostReportForm = observer(function CostReportForm({
  params,
  initialReport,
  isFuelOrUrea,
}: CostReportFormProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // The reading is wanted for the oilCost type alone, and just for the enterprise named in the
  // settings, so a urea report does not ask for it. The same flag goes to useReportForm and to the
  // field below, which keeps the form's rules in step with what the driver can see.
  const needsMileage =
    isFuelOrUrea && params.data?.code === 'oilCost' && enterpriseId === settings.odometerEnterpriseId;
  const form = useReportForm(params, initialReport, { isFuelOrUrea, needsMileage });
  const { values, change, annexFieldProps } = form;

  // This is a plain function that returns elements, not a component. A component defined inside
  // the render would be a new type each time, and React would remount the input and lose its focus
  // while the driver types. The name serves both to read the value and as the key of the change.
  const renderAmountField = (name: 'money' | 'oilCount', title: string, placeholder: string, unit: string) => (
    <View>
      <FieldTitle title={title} required />
      <NumberField
        accessibilityLabel={title}
        value={values[name]}
        clean={name === 'oilCount' ? cleanNumber : cleanAmount}
        onChange={(text) => change({ [name]: text })}
        placeholder={placeholder}
        unit={unit}
      />
    </View>
  );
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={[styles.card, styles.rows]}>
          <FormSelect
            required
            label="费用项"
            placeholder="请选择费用项"
            selected={{ value: form.typeName }}
            iconVisible={false}
            disabled
            onPress={() => {}}
          />
        </View>
        <View style={styles.card}>
          {isFuelOrUrea ? renderAmountField('oilCount', '加注量', '请输入加注量', '升') : null}
          {isFuelOrUrea
            ? renderAmountField('money', '加注金额', '请输入加注金额', '元')
            : renderAmountField('money', '金额', '请输入金额', '元')}
          {needsMileage ? (
            <View>
              <FieldTitle title="表显里程" required />
              <NumberField
                accessibilityLabel="表显里程"
                value={values.mileage}
                onChange={(mileage) => change({ mileage })}
                placeholder="请输入表显里程"
                unit="km"
              />
            </View>
          ) : null}
        </View>
        {isFuelOrUrea ? null : (
          <View style={[styles.card, styles.rows]}>
            <FormSelect
              required
              label="费用产生日期"
              labelWidth={styles.dateLabel}
              placeholder="请选择日期"
              selected={{ value: values.costTime }}
              renderRight={() => <Picture name="iconDateGray" size={px2dp(32)} style={styles.dateIcon} />}
              onPress={async () => change({ costTime: (await selectDay(values.costTime)) ?? values.costTime })}
            />
          </View>
        )}
        {annexFieldProps.items.length ? (
          <View style={styles.card}>
            <AnnexFields {...annexFieldProps} limits={{ pictures: 9, videos: 1 }} />
          </View>
        ) : null}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={form.submit} disabled={!form.canSubmit} />
    </>
  );
});

/**
 * Cards that hold select rows list rows after card, so its zero gap and zero vertical padding
 * override those of the card.
 */
const styles = StyleSheet.create({
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { gap: px2dp(24), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  rows: { gap: 0, paddingVertical: 0 },
  dateLabel: { width: px2dp(220) },
  dateIcon: { marginLeft: px2dp(12) },
});
