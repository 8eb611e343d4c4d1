/*
 * Loads one reported cost and lets a reviewer correct it, approve it or refuse it. AuditForm
 * fetches the record and mounts Form under a key made of the id and the review state, so a new
 * state discards the edits and starts from the stored record. Form gets its working copy and its
 * actions from useAudit, and the sections below it show that copy and send changes back through
 * it. While a review is being sent, Form reports this to AuditForm, which then holds back the
 * alert about changed states.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount, cleanNumber } from '@/app/utils';
import { AnnexFields } from '@/business/receipt';
import {
  FormInput,
  FormSelect,
  Loaded,
  Picker,
  QVHeader,
  SectionCard,
  showAlert,
  useServerData,
  WideButton,
} from '@/common';

import { type CostRecord, type CostTypeRow, isApprovedCost, isWithdrawnCost } from '../costs';
import { type Audit, type AuditOptions, useAudit } from '../useAudit';

import { CostCarPersonSection } from './CostCarPersonSection';
import { ReviewerFields } from './ReviewerFields';
import { StateLine } from './StateLine';

type AuditFormProps = {
  /**
   * Passed to `load` and part of the form's key, so another id starts a fresh form.
   */
  id?: string;
  load: (id?: string) => Promise<ServerReply<CostRecord>>;
  /** The kinds of cost whose types the reviewer can select. By default, only the record's own kind. */
  kinds?: string[];
  /**
   * Adds the quantity and place fields and switches the date field to a full time. It is not
   * derived from the record's `code`, so callers must pass it for fuel and urea; otherwise it is
   * false.
   */
  isFuelOrUrea?: boolean;
};

/**
 * Colours as red, green, blue and opacity, the form in which the picker options take them.
 */
const blue = [2, 100, 244, 1];
const white = [255, 255, 255, 1];

function showTypePicker(types: CostTypeRow[], { record, selectType }: Audit) {
  Picker.init({
    pickerTitleText: '费用项',
    pickerCancelBtnText: '取消',
    pickerConfirmBtnText: '确定',
    pickerConfirmBtnColor: blue,
    pickerCancelBtnColor: [102, 101, 100, 1],
    pickerBg: white,
    pickerToolBarBg: white,
    pickerFontColor: blue,
    pickerRowHeight: 60,
    pickerData: types.map(({ typeName = '' }) => typeName),
    selectedValue: [record.typeName ?? ''],
    // The picker only knows names, so the chosen type is found by position. This works because
    // `pickerData` keeps the order and length of `types`: a type without a name still takes up a
    // row, and two types with equal names stay distinct.
    onPickerConfirm: (_, [index]) => selectType(types[index]),
  });
  Picker.show();
}

/** Shows what the driver has reported, so that the reviewer can correct it. */
function ReportedFields({ audit, kinds, isFuelOrUrea }: { audit: Audit; kinds: string[]; isFuelOrUrea: boolean }) {
  const { record, change } = audit;
  // One request covers the types of all kinds. Until it delivers at least one type, pressing the
  // field opens no picker; after a failure the field gets a retry handler instead.
  const typesResult = useServerData(api.expense.queryCostTypeList, { costTypeParentCodes: kinds, type: 1 });
  async function selectTime() {
    // The date dialog takes patterns such as yyyy-MM-dd, while dayjs needs YYYY-MM-DD, so the two
    // spellings must not be swapped. A cost without a time starts at the current moment.
    const costTime = await DataModule.selectDate({
      format: isFuelOrUrea ? 'yyyy-MM-dd HH:mm:ss' : 'yyyy-MM-dd',
      title: isFuelOrUrea ? '加注时间' : '费用产生日期',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: record.costTime || dayjs().format('YYYY-MM-DD HH:mm:ss'),
      maxTime: dayjs().format('YYYY-MM-DD'),
    });
    // Without a selected value the cost keeps its time. Passing the empty result on would erase a
    // required field.
    if (costTime) change({ costTime });
  }
  // The two conditional inputs match the details that validateDetails requires only for fuel and
  // urea. Typed numbers are cleaned before they enter the record.
  return (
    <SectionCard title="费用信息">
      <FormSelect
        required
        label="费用项"
        selected={{ value: record.typeName }}
        onRetry={typesResult.failed ? typesResult.reload : undefined}
        onPress={() => typesResult.data?.length && showTypePicker(typesResult.data, audit)}
      />
      {isFuelOrUrea ? (
        <FormInput
          required
          label="加注量(升)"
          labelWidth={styles.label}
          placeholder="请输入加注量"
          keyboardType="decimal-pad"
          value={record.oilCount ?? ''}
          onChange={(text) => change({ oilCount: cleanNumber(text) })}
        />
      ) : null}
      <FormInput
        required
        label="金额(元)"
        labelWidth={styles.label}
        placeholder="请输入金额"
        keyboardType="decimal-pad"
        value={record.money ?? ''}
        onChange={(text) => change({ money: cleanAmount(text) })}
      />
      <FormSelect
        required
        label={isFuelOrUrea ? '加注时间' : '费用产生日期'}
        labelWidth={styles.label}
        selected={{ value: record.costTime }}
        onPress={selectTime}
      />
      {isFuelOrUrea ? (
        <FormInput
          required
          label="加注地点"
          placeholder="请输入加注地点"
          value={record.costAddress ?? ''}
          onChange={(costAddress) => change({ costAddress })}
        />
      ) : null}
    </SectionCard>
  );
}

function Form({
  storedRecord,
  kinds = [storedRecord.code ?? ''],
  isFuelOrUrea = false,
  ...options
}: { storedRecord: CostRecord } & Omit<AuditFormProps, 'id'> & Pick<AuditOptions, 'onSendingChange'>) {
  // From here on the sections use the audit's `record`, not `storedRecord`, so that they show the
  // reviewer's corrections.
  const audit = useAudit(storedRecord, { isFuelOrUrea, ...options });
  const { record, annexFieldProps } = audit;
  const isApproved = isApprovedCost(record);
  const isWithdrawn = isWithdrawnCost(record);
  // A withdrawn cost has no buttons. An approved one can only be saved, and any other state offers
  // both refusal and approval. Saving and approving share `audit.submit`.
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <StateLine record={record} />
        <CostCarPersonSection detail={record} onChange={audit.change} />
        <ReportedFields audit={audit} kinds={kinds} isFuelOrUrea={isFuelOrUrea} />
        {annexFieldProps.items.length ? (
          <SectionCard title="附件">
            <AnnexFields {...annexFieldProps} limits={{ pictures: 9, videos: 1 }} />
          </SectionCard>
        ) : null}
        <ReviewerFields audit={audit} isFuelOrUrea={isFuelOrUrea} />
      </ScrollView>
      {isWithdrawn ? null : (
        <View style={styles.bar}>
          {isApproved ? null : (
            <WideButton variant="outlined" text="拒绝" onClick={audit.refuse} style={styles.button} />
          )}
          <WideButton text={isApproved ? '保存' : '通过'} onClick={audit.submit} style={styles.button} />
        </View>
      )}
    </>
  );
}

/**
 * Tells the reviewer that the form was reset because the cost has a new review state. For example, a colleague has
 * approved the cost, or the reviewer's own decision was saved although no reply arrived.
 */
function useReviewStateAlert(state: CostRecord['applyState']) {
  // Holds the last known state. It is undefined while the first load runs, so the first state to
  // arrive is stored without an alert.
  const previousStateRef = useRef(state);
  useEffect(() => {
    // The state is also undefined during sending. Returning early keeps the state from before, so
    // a change found afterwards is still compared with it.
    if (!state) return;
    // Codes are compared because a reload can bring a new object with the same state: 1 to 2
    // alerts, 1 to 1 does not.
    if (previousStateRef.current && state.code !== previousStateRef.current.code) {
      showAlert(`费用${state.name ?? '已审核'}，现显示平台保存的内容，请重新核对`, { isClickBg: false });
    }
    // Must follow the comparison, or no change would ever be noticed.
    previousStateRef.current = state;
  }, [state]);
}

/** A form to review a reported cost, or to correct an approved one. */
export function AuditForm({ id, load, ...formProps }: AuditFormProps) {
  const result = useServerData(load, id);
  // Kept outside Form because the alert hook runs here and Form is replaced whenever the state
  // code changes.
  const [isSending, setSending] = useState(false);
  // Reviewers need no message about their own review.
  useReviewStateAlert(isSending ? undefined : result.data?.applyState);
  // For id 17, approval turns the key from "17 1" into "17 2" and remounts the form. A reload with
  // an unchanged code keeps it mounted.
  return (
    <View style={styles.page}>
      <QVHeader title={result.data && isApprovedCost(result.data) ? '编辑费用' : '费用审核'} />
      <Loaded result={result}>
        {(storedRecord) => (
          <Form
            key={`${id} ${storedRecord.applyState?.code}`}
            storedRecord={storedRecord}
            load={() => load(id)}
            onSendingChange={setSending}
            {...formProps}
          />
        )}
      </Loaded>
    </View>
  );
}

/**
 * With `flex: 1`, a single button fills the bar and two buttons share it equally.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  label: { width: px2dp(220) },
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: 'auto' },
});
