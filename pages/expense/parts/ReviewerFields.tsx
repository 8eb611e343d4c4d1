/*
 * Renders the part of an audit form where the reviewer enters mileage, reimbursement, a label, a
 * waybill link and a remark. The audit object holds the record and the functions that change it,
 * while local state only tells whether a selection sheet is open. Edits go out through `change` or
 * `selectOrClearLabel`, and the fields show the new values when the record comes back in through
 * the props. The kind of cost decides which fields appear.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { FormInput, FormSelect, QVTextArea, Row, SectionCard, SelectSheet, SelectTag, Text, Touchable } from '@/common';
import { SelectableTag } from '@/common/tags/SelectableTag';
import { Picture } from '@/images';

import { linkedWaybillOrGroupNoOf, noWaybillLink, toYesNoValue } from '../audits';
import type { Audit } from '../useAudit';

type ReviewerFieldsProps = { audit: Audit; isFuelOrUrea: boolean };
type YesNoRowProps = ReviewerFieldsProps['audit'] & {
  label: string;
  field: 'whetherReimburse' | 'isFull';
  /**
   * The position carries the meaning: the first text stands for code 1 and the second for code 2.
   * Swapping the texts would therefore swap the stored answers.
   */
  options: [string, string];
};

/**
 * Draws two tags that behave as radio buttons for one field of the record. Without a recorded
 * value the code is undefined, which equals neither 1 nor 2, so no tag is selected and the
 * required question visibly remains open.
 */
const YesNoRow = ({ record, change, label, field, options }: YesNoRowProps) => (
  <Row required label={label} labelWidth={styles.label} style={styles.row}>
    <View accessibilityRole="radiogroup" style={styles.rowContent}>
      {options.map((text, index) => (
        <SelectTag
          key={text}
          text={text}
          select={record[field]?.code === index + 1}
          onClick={() => change({ [field]: toYesNoValue(field, index + 1) })}
        />
      ))}
    </View>
  </Row>
);

/**
 * Offers the labels in a sheet behind a single selector. Choosing the label that is already
 * recorded stops at the id comparison and does not reach `selectOrClearLabel`, whereas the tags in
 * `CostLabelAndCardFields` pass on every press.
 */
function CostLabelField({ record, labels, retryLabels, selectOrClearLabel }: Audit) {
  const [isOpen, setOpen] = useState(false);
  // Calling `selectOrClearLabel` without a label is what clears the selection. The arrow function
  // around it matters, because otherwise the press event would arrive as the label. The button is
  // handed to the selector only while there is a label to clear.
  const renderClearButton = () => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="清除标签"
      hitSlop={10}
      onPress={() => selectOrClearLabel()}
    >
      <Picture name="iconCloseCoffee" size={px2dp(32)} style={styles.clearIcon} />
    </Touchable>
  );
  return (
    <>
      <FormSelect
        label="分类标签"
        selected={{ value: record.labelValue }}
        onRetry={retryLabels}
        renderRight={record.labelValue ? renderClearButton : undefined}
        onPress={() => setOpen(true)}
      />
      <SelectSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title="分类标签"
        rows={labels}
        textOf={({ labelValue = '' }) => labelValue}
        renderRow={({ labelValue }) => labelValue || '-'}
        onSelect={(label) => label.costVerifyLabelValueId !== record.labelValueId && selectOrClearLabel(label)}
      />
    </>
  );
}

/** Fields for the label that classifies a fuel cost, such as 油卡, and for the card that belongs to this label. */
function CostLabelAndCardFields({ record, change, labels, cards, retryCards, selectOrClearLabel }: Audit) {
  const [isOpen, setOpen] = useState(false);
  // Without labels the whole block disappears, including the card field. This return has to stay
  // below `useState`, because React needs the same hooks on each render and the list may be filled
  // later.
  if (!labels.length) return null;
  // One reason is enough to show the field: a recorded card number, a way to retry loading the
  // cards, or at least one card to choose. With none of them there would be nothing to show or
  // pick.
  const showsCardField = Boolean(record.cardNo || retryCards || cards.length);
  return (
    <>
      <Text style={styles.heading}>分类标签</Text>
      <View style={styles.tags}>
        {labels.map((label) => (
          <SelectableTag
            key={label.costVerifyLabelValueId}
            name={label.labelValue}
            isSelected={label.costVerifyLabelValueId === record.labelValueId}
            onPress={() => selectOrClearLabel(label)}
          />
        ))}
      </View>
      {showsCardField ? (
        <FormSelect
          label="卡号"
          selected={{ value: record.cardNo }}
          onRetry={retryCards}
          onPress={() => setOpen(true)}
        />
      ) : null}
      <SelectSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title="卡号"
        rows={cards}
        emptyText="无卡号"
        textOf={({ cardNo }) => cardNo}
        renderRow={({ cardNo }) => cardNo || '-'}
        onSelect={({ cardNo }) => change({ cardNo })}
      />
    </>
  );
}

/**
 * Shows the linked number with a button that removes the link, or, if `linkedWaybillOrGroupNoOf`
 * finds none, a button that opens another page. That page receives the vehicle and the `costOilId`
 * as params, and this row gets no result back from the call. Removing the link passes
 * `noWaybillLink` to `change`, so it is an edit of the record like the others.
 */
function WaybillRow({ record, change }: Audit) {
  const { carNo, costOilId } = record;
  const linkedWaybillOrGroupNo = linkedWaybillOrGroupNoOf(record);
  return (
    <Row label="关联运单" style={styles.row}>
      <View style={styles.rowContent}>
        {linkedWaybillOrGroupNo ? (
          <>
            <Text selectable numberOfLines={1} style={styles.linkedWaybillOrGroupNo}>
              {linkedWaybillOrGroupNo}
            </Text>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="取消关联"
              hitSlop={10}
              onPress={() => change(noWaybillLink)}
            >
              <Picture name="iconDeleteRed" size={px2dp(32)} />
            </Touchable>
          </>
        ) : (
          <Touchable
            accessibilityRole="button"
            onPress={() => goTo('CarManagementContact', { carNo, costOilId })}
            style={styles.link}
          >
            <Text style={styles.linkText}>去关联</Text>
            <Picture name="iconRightBlue" size={px2dp(24)} />
          </Touchable>
        )}
      </View>
    </Row>
  );
}

/** Fields for the details that only the reviewer knows, and for their remark to the driver. */
export function ReviewerFields({ audit, isFuelOrUrea }: ReviewerFieldsProps) {
  // Zero is recognised both as the text '0.00' and as the number 0. The text '0' is left alone, so
  // the first character of an entry such as 0.5 is not blanked. Only the display changes: the
  // record keeps its zero until the reviewer types something.
  const { record, change } = audit;
  // The platform stores an unknown mileage as zero. Show an empty field instead.
  const mileage = record.mileage === '0.00' || record.mileage === 0 ? '' : record.mileage;
  // Fuel costs normally get the tags and the card field. Those draw nothing for an empty list of
  // labels and offer no retry for it, so while `retryLabels` is set the plain selector takes their
  // place and keeps the retry within reach.
  return (
    <SectionCard title="审核信息">
      {isFuelOrUrea ? (
        <>
          <FormInput
            required
            label="实际里程(km)"
            labelWidth={styles.label}
            placeholder="请输入实际里程"
            keyboardType="decimal-pad"
            maxLength={10}
            value={mileage ?? ''}
            onChange={(text) => change({ mileage: _.clearNoNum(text) })}
          />
          <YesNoRow {...audit} label="是否加满" field="isFull" options={['是', '否']} />
        </>
      ) : null}
      <YesNoRow {...audit} label="是否报销" field="whetherReimburse" options={['需要报销', '不需要报销']} />
      {isFuelOrUrea && !audit.retryLabels ? <CostLabelAndCardFields {...audit} /> : <CostLabelField {...audit} />}
      <WaybillRow {...audit} />
      <Text style={styles.heading}>审核备注</Text>
      <QVTextArea
        accessibilityLabel="审核备注"
        placeholder="请输入审核备注，拒绝时必填"
        value={record.verifyRemark ?? ''}
        onChangeText={(verifyRemark) => change({ verifyRemark })}
        maxLength={200}
        containerStyle={styles.remark}
      />
    </SectionCard>
  );
}

/**
 * The mileage input and the yes/no rows share `label` as their label width, which gives them equal
 * label columns.
 */
const styles = StyleSheet.create({
  row: { minHeight: px2dp(104) },
  label: { width: px2dp(200) },
  rowContent: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(24) },
  clearIcon: { marginLeft: px2dp(12) },
  heading: { paddingTop: px2dp(24), paddingBottom: px2dp(16), fontSize: px2dp(30), color: Colors.text5 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), paddingBottom: px2dp(16) },
  linkedWaybillOrGroupNo: { flexShrink: 1, fontSize: px2dp(28), color: Colors.text5 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(4),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(10),
    borderWidth: 1,
    borderColor: Colors.primary4,
    borderRadius: px2dp(8),
  },
  linkText: { fontSize: px2dp(26), color: Colors.primary4 },
  remark: { padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill3 },
});
