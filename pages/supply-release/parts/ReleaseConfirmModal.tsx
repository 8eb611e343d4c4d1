/*
 * Shows the main terms of a source as label and value rows, with one button that goes back to
 * editing and one that submits. `toRows` yields the rows that depend on the pricing and the source
 * type, with `false` in place of those that don't apply; the component puts the vehicle total in
 * front and drops the `false` entries. Visibility and submission both belong to the parent:
 * confirming just calls `submitRelease`, so the dialog stays until `visible` turns false.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { formatPriceUnit } from '@/business/freight';
import { AppModal, DialogCard, type LabelRow, Text } from '@/common';
import { Picture } from '@/images';

import { calculateRemainingCounts } from '../carriers';
import type { Carrier, Unit } from '../sourceForm';

type ReleaseConfirmModalProps = {
  visible: boolean;
  /**
   * Serves as the close handler for the backdrop, the modal's own close request and the 去修改 button
   * alike.
   */
  changeReleaseVisible: () => void;
  submitRelease: () => unknown;
  carQuota: string | number;
  carNums: Carrier[];
  /** 1 = a price per unit; otherwise the price is agreed by phone. */
  cur: number;
  freightConsignorPer: string | number;
  freightUnit?: Unit;
  /** The loading days. */
  time: string;
  isWeighing: number;
  needReceipt: number;
  servicefeePayer: number;
  isServicefee: boolean;
  sourceType: number;
};

/**
 * Code 1 means that the item has to be filled in; any other code reads as not required.
 */
const formatRequirement = (code: number) => (code === 1 ? '要填写' : '不填写');

/**
 * The price and the loading date are listed for every source. Receipt and weights need a unit
 * price and a source type other than 2, while the service fee payer needs a unit price and
 * `isServicefee`. With `cur` 1, `sourceType` 1 and a service fee, five rows come out; with `cur` 2
 * just two do, and the price reads 电话议价.
 */
function toRows({ cur, sourceType, ...props }: ReleaseConfirmModalProps): (LabelRow | false)[] {
  const hasPrice = cur === 1;
  return [
    ['运费单价', hasPrice ? `${props.freightConsignorPer}${formatPriceUnit(props.freightUnit?.name)}` : '电话议价'],
    ['装货日期', props.time],
    hasPrice && sourceType !== 2 && ['回单', formatRequirement(props.needReceipt)],
    hasPrice && sourceType !== 2 && ['装卸货重量', formatRequirement(props.isWeighing)],
    hasPrice && props.isServicefee && ['服务费支付方式', props.servicefeePayer === 1 ? '托运方' : '承运方'],
  ];
}

/** Asks the publisher to check the terms again before the source is published. */
export function ReleaseConfirmModal(props: ReleaseConfirmModalProps) {
  // The dialog is hidden by rendering nothing, as `AppModal` is given no visibility flag.
  // `carQuota` may be text, hence the conversion before the calculation. An empty carrier list
  // gives an unassigned count of 0, so the note about unassigned vehicles can appear only once at
  // least one carrier has been added. That note is tied to row index 0, which is why the vehicle
  // total has to stay first, and the labels double as React keys, so they must differ from each
  // other.
  const { visible, changeReleaseVisible: close, carQuota, carNums } = props;
  if (!visible) return null;
  const unassignedCount = carNums.length ? calculateRemainingCounts(carNums, Number(carQuota)).unassignedCount : 0;
  const rows = [['总需车辆数', `${carQuota}车`] as const, ...toRows(props)].filter((row) => row !== false);
  return (
    <AppModal onRequestClose={close}>
      <Pressable accessibilityLabel="关闭" onPress={close} style={styles.backdrop} />
      <View pointerEvents="box-none" style={styles.container}>
        <DialogCard
          buttons={[
            { text: '去修改', onClick: close },
            { text: '确定', onClick: props.submitRelease, primary: true },
          ]}
        >
          <Picture name="iconWaringYellow" size={px2dp(88)} style={styles.icon} />
          <Text style={styles.title}>请详细确认货源关键信息</Text>
          {rows.map(([label, value], index) => (
            <View key={String(label)}>
              <View style={styles.row}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
              {index === 0 && unassignedCount > 0 ? (
                <Text style={styles.note}>{`注:有${unassignedCount}车未指定承运方，请确认是否保存`}</Text>
              ) : null}
            </View>
          ))}
        </DialogCard>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.45)' },
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { alignSelf: 'center' },
  title: {
    marginTop: px2dp(16),
    marginBottom: px2dp(24),
    fontSize: px2dp(34),
    lineHeight: px2dp(48),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  row: { minHeight: px2dp(64), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  value: {
    flexShrink: 1,
    marginLeft: px2dp(24),
    fontSize: px2dp(28),
    lineHeight: px2dp(40),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  note: {
    marginBottom: px2dp(8),
    padding: px2dp(12),
    borderRadius: px2dp(8),
    backgroundColor: Colors.warning1,
    fontSize: px2dp(24),
    lineHeight: px2dp(34),
    color: Colors.warning4,
  },
});
