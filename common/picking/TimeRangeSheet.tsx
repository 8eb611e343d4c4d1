import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { BottomSheet } from '../layers/BottomSheet';

type TimeRangeSheetProps = {
  /** The initial range, as the user reads it. Empty texts mean that nothing is selected. */
  startDate: string;
  endDate: string;
  /** Opens a picker for the start or the end, and returns what the user has selected. */
  selectTime: (currentTime: string) => Promise<string | undefined>;
  /** Returns an error message if this range can't be used. */
  validate: (startDate: string, endDate: string) => string | undefined;
  /** Shown below the fields. */
  note?: string;
  onClose: () => unknown;
  /** Called after `onClose`. */
  onConfirm: (startDate: string, endDate: string) => unknown;
};

/** A sheet for selecting a start and an end. It is open for as long as it is mounted. */
export function TimeRangeSheet({ startDate, endDate, onClose, onConfirm, ...props }: TimeRangeSheetProps) {
  const [range, setRange] = useState({ startDate, endDate });
  const [errorMessage, setErrorMessage] = useState<string>();

  function confirm() {
    const message = props.validate(range.startDate, range.endDate);
    if (message) return setErrorMessage(message);
    onClose();
    return onConfirm(range.startDate, range.endDate);
  }
  async function changeTime(field: keyof typeof range) {
    const time = await props.selectTime(range[field]);
    if (time) setRange((previous) => ({ ...previous, [field]: time }));
  }
  const renderField = (field: keyof typeof range, placeholder: string) => (
    <Touchable accessibilityRole="button" onPress={() => changeTime(field)} style={styles.field}>
      <Text style={[styles.time, !range[field] && styles.placeholder]}>{range[field] || placeholder}</Text>
    </Touchable>
  );
  return (
    <BottomSheet visible onClose={onClose} title="选择时间" confirmButton={{ text: '完成', onClick: confirm }}>
      <View style={styles.content}>
        <View style={styles.row}>
          {renderField('startDate', '开始时间')}
          <Text style={styles.text}>至</Text>
          {renderField('endDate', '结束时间')}
        </View>
        <View style={[styles.row, styles.footer]}>
          <Text style={styles.error}>{errorMessage}</Text>
          <Touchable
            accessibilityRole="button"
            hitSlop={10}
            onPress={() => setRange({ startDate: '', endDate: '' })}
            style={styles.clearButton}
          >
            <Picture name="iconDeleteGray" />
            <Text style={styles.text}>清空</Text>
          </Touchable>
        </View>
        {props.note ? <Text style={styles.text}>{props.note}</Text> : null}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: px2dp(32) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  footer: { minHeight: px2dp(96) },
  field: {
    flex: 1,
    height: px2dp(84),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  time: { fontSize: px2dp(27), color: Colors.text6 },
  placeholder: { color: Colors.text3 },
  error: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
  clearButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
