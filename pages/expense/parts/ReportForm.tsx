/*
 * Collects a driver's figures and attachments for one cost and sends them as a report. The initial
 * values come from an earlier record if there is one, otherwise from the fuel purchase in the
 * params, and then live in local state that each input changes through one merge function.
 * Locating starts when the form mounts, so its result can be ready by the time of submission.
 * Submitting checks the values, then the attachments, then builds the body and sends it. A refusal
 * by the server is remembered together with the content that caused it, which blocks sending the
 * same content again.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { settings } from '@/app/config';
import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, locate } from '@/common';
import { BottomSubmitBar } from '@/common/freight/BottomSubmitBar';
import {
  AnnexFields,
  type AnnexItem,
  FieldTitle,
  FigureField,
  sentAnnexes,
  tellMissing,
  useAnnexes,
} from '@/common/receipt';
import { Picture } from '@/images';

import type { CostRecord } from '../costs';
import { fault, leaveReport, type ReportParams, typedAmount } from '../reports';

/**
 * A record is present only when an earlier report is being submitted again.
 */
export type ReportStart = { items: AnnexItem[]; record?: CostRecord };
type ReportFormProps = { params: ReportParams; start: ReportStart; isFuelForm: boolean };

/**
 * Missing values become an empty text for the inputs, while a real 0 stays '0'.
 */
const textOf = (value?: string | number | null) => String(value ?? '');

/**
 * An existing record takes precedence as a whole: if its money is null, the field starts empty and
 * does not borrow oilInfo.amount. The mileage starts empty even on a resubmission, so it has to be
 * typed again. A new fuel report starts with the current time to the second, other costs with just
 * the day.
 */
function startOf({ oilInfo = {} }: ReportParams, { record }: ReportStart, isFuelForm: boolean) {
  return {
    money: textOf(record ? record.money : oilInfo.amount),
    oilCount: textOf(record ? record.oilCount : oilInfo.oilCount),
    mileage: '',
    costTime: record?.costTime ?? dayjs().format(isFuelForm ? 'YYYY-MM-DD HH:mm:ss' : 'YYYY-MM-DD'),
    costAddress: record?.costAddress ?? null,
  };
}

/**
 * Gives undefined for a future day once the warning is shown, and the caller then keeps the
 * present date.
 */
async function askDay(costTime: string) {
  const chosen = await DataModule.selectDate({
    format: 'yyyy-MM-dd',
    title: '选取日期',
    themeColor: Colors.primary4,
    showFocusDateInfo: 0,
    defaultTime: costTime,
  });
  // Text comparison is enough here because both dates have the form year-month-day with leading
  // zeros.
  if (!chosen || chosen <= dayjs().format('YYYY-MM-DD')) return chosen;
  tip('费用产生日期不能大于当天');
}

/** What a driver fills in for one cost, with the evidence that the platform wants for it. */
export const ReportForm = observer(function ReportForm({ params, start, isFuelForm }: ReportFormProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const { data: type = {}, oilInfo = {} } = params;
  const { record } = start;
  // The initial values are computed once. Later changes to params or start do not reach the state,
  // so a parent that switches to another cost must remount the form, for instance with a new key.
  const [values, setValues] = useState(() => startOf(params, start, isFuelForm));
  // Merging into the latest state matters because the date picker answers asynchronously.
  // Spreading the values of an older render would discard what was typed in the meantime.
  const change = (fields: Partial<typeof values>) => setValues((now) => ({ ...now, ...fields }));
  const { items, fields } = useAnnexes(isFuelForm ? 'DriverAddOilReport' : 'DriverExpenseReport', {
    first: start.items,
    onPhotos(photos) {
      // The last photo wins. An empty list gives no uploadTime and changes nothing, while a photo
      // with a time but no address resets costAddress to null.
      const { uploadTime, address = null } = photos.at(-1) ?? {};
      // Photos of a refuelling show where and when it was.
      if (isFuelForm && uploadTime) change({ costTime: uploadTime, costAddress: address });
    },
  });
  // The ref holds the promise and not the position, so submission can wait for a lookup that is
  // still running. Storing it causes no render.
  const place = useRef<ReturnType<typeof locate>>(undefined);
  useEffect(() => {
    place.current = locate();
  }, []);

  const needsMileage = type.code === 'oilCost' && enterpriseId === settings.odometerEnterprise;
  // On a resubmission the record alone supplies the id, without falling back to the params if it
  // is missing there. The name on the next line does fall back.
  const costTypeId = (record ? record.costTypeId : type.costTypeId) ?? '';
  const typeName = record?.typeName ?? type.name;
  // This only checks that the fields are filled in: '0' passes as an amount here. The finer rules
  // run on submission.
  const isComplete = Boolean(typeName && values.money && (isFuelForm ? values.oilCount : values.costTime));
  // What the platform has refused it would refuse again, until something is changed.
  const [refused, setRefused] = useState<unknown[]>([]);
  // The comparison is by identity, not by content. Each change creates a new values object, so
  // even typing the same figure again lifts the block.
  const isRefused = refused[0] === values && refused[1] === items;

  // Waits for the location before building the report. If no position came back, lgt, lat and
  // address are left out altogether. Fuel reports include a price only when the purchase supplied
  // one, and other costs carry over the earlier description or an empty one.
  async function body() {
    const { money, costTime, oilCount, costAddress, mileage } = values;
    const position = await place.current;
    const { longitude: lgt, latitude: lat, addressDetail: address } = position ?? {};
    return {
      costTypeId,
      money,
      costTime,
      annexBusinessRelationList: sentAnnexes(items),
      ...(isFuelForm
        ? { oilCount, costAddress, mileage, ...(oilInfo.price && { price: oilInfo.price }) }
        : { costDescribe: record?.costDescribe ?? '' }),
      ...(position && { lgt, lat, address }),
    };
  }
  // The local checks come first, so an incomplete form gets its message without waiting for the
  // location or the server. The function works on the values and items of the render it was
  // created in, and a refusal stores exactly those.
  async function submit() {
    const wrong = fault(values, isFuelForm && needsMileage);
    if (wrong) return tip(wrong);
    if (tellMissing(items)) return;
    const report = await body();
    const reply = await (isFuelForm ? api.supply.addCostOilRecord(report) : api.supply.addCostVerifyRecord(report));
    if (!reply.success) {
      // Without any reply the driver may simply send it again.
      if (reply.code) setRefused([values, items]);
      return tip(reply.msg);
    }
    tip('上报成功');
    leaveReport(params, type.code, values.costTime);
  }

  // Called as a function, so the inputs keep their place in the tree and their focus between
  // renders. Both figures go through the same cleaning.
  const amount = (name: 'money' | 'oilCount', title: string, hint: string, unit: string) => (
    <View>
      <FieldTitle title={title} required />
      <FigureField
        name={title}
        value={values[name]}
        clean={typedAmount}
        onChange={(text) => change({ [name]: text })}
        placeholder={hint}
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
            selected={{ value: typeName }}
            iconVisible={false}
            disabled
            onPress={() => {}}
          />
          {isFuelForm ? null : (
            <FormSelect
              required
              label="费用产生日期"
              labelWidth={styles.dateLabel}
              placeholder="请选择日期"
              selected={{ value: values.costTime }}
              renderRight={() => <Picture name="iconDateGray" size={px2dp(32)} style={styles.dateIcon} />}
              onPress={async () => change({ costTime: (await askDay(values.costTime)) ?? values.costTime })}
            />
          )}
        </View>
        <View style={styles.card}>
          {isFuelForm ? amount('oilCount', '加注量', '请输入加注量', '升') : null}
          {isFuelForm
            ? amount('money', '加注金额', '请输入加注金额', '元')
            : amount('money', '金额', '请输入金额', '元')}
          {isFuelForm && needsMileage ? (
            <View>
              <FieldTitle title="表显里程" required />
              <FigureField
                name="表显里程"
                value={values.mileage}
                onChange={(mileage) => change({ mileage })}
                placeholder="请输入表显里程"
                unit="km"
              />
            </View>
          ) : null}
        </View>
        {items.length ? (
          <View style={styles.card}>
            <AnnexFields {...fields} most={{ pictures: 9, films: 1 }} />
          </View>
        ) : null}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} disabled={!isComplete || isRefused} />
    </>
  );
});

const styles = StyleSheet.create({
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { gap: px2dp(24), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  rows: { gap: 0, paddingVertical: 0 },
  dateLabel: { width: px2dp(220) },
  dateIcon: { marginLeft: px2dp(12) },
});
