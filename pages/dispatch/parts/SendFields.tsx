/*
 * Renders the part of the dispatch form for loading time, planned quantity and transit time, with
 * an optional switch for the mode. The values live in the parent, and edits go back as partial
 * changes through `onChange`. The switch has its own callback, `onMode`, and is left out if that
 * is not passed.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { isDropAndHook } from '@/business/waybill';
import { FormInput, FormSelect, Row, Text, Toggle } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import type { SendForm } from '../sending';

type SendFieldsProps = {
  form: SendForm;
  /** The unit of the planned quantity. */
  unit: string;
  onChange: (change: Partial<SendForm>) => void;
  /**
   * Called to switch drop-and-hook (甩挂) on or off. Not passed when several vehicles are dispatched at once, because
   * they keep the order's mode.
   */
  onMode?: (isHooked: boolean) => void;
};

/** The fields for loading time, quantity and standard transit time. */
export function SendFields({ form, unit, onChange, onMode }: SendFieldsProps) {
  // Opens on the time already set, or else on the current moment. Both format strings describe the
  // same layout: the picker is given 'yyyy' and 'dd', while dayjs writes them as 'YYYY' and 'DD'.
  async function pickTime() {
    const loadTime = await DataModule.selectDate({
      format: 'yyyy-MM-dd HH:mm:ss',
      title: '时间选择',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: form.loadTime || dayjs().format('YYYY-MM-DD HH:mm:ss'),
    });
    // An empty result changes nothing, so a time set earlier stays.
    if (loadTime) onChange({ loadTime });
  }
  // Stores an empty text, which also hides this button, since it is passed to the field only while
  // a time is set.
  const clearTime = () => <ClearButton label="清除装货时间" onClear={() => onChange({ loadTime: '' })} />;
  return (
    <View>
      {onMode ? (
        <Row
          {...row}
          label="是否为甩挂模式"
          labelWidth={styles.wide}
          right={<Toggle label="是否为甩挂模式" value={isDropAndHook(form)} onValueChange={onMode} />}
        />
      ) : null}
      <FormSelect
        {...row}
        label="规定装货时间"
        placeholder="请选择时间"
        selected={{ value: form.loadTime }}
        onPress={pickTime}
        icon={{ picture: 'iconTime' }}
        renderRight={form.loadTime ? clearTime : undefined}
      />
      <FormInput
        {...row}
        required
        label="计划发货量"
        placeholder="请输入计划发货量"
        keyboardType="decimal-pad"
        value={form.weight}
        onChange={(typed) => onChange({ weight: cleanNumber(typed) })}
        iconVisible
        renderRight={() => <Text style={styles.unit}>{unit}</Text>}
      />
      <FormInput
        {...row}
        label="标准时效"
        placeholder="请输入标准时效"
        keyboardType="decimal-pad"
        value={form.hours}
        onChange={(typed) => onChange({ hours: cleanNumber(typed) })}
        iconVisible
        renderRight={() => <Text style={styles.unit}>h</Text>}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
  wide: { width: px2dp(280) },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4 },
});
/**
 * Has to come after `styles`, which it reads while the module loads. A prop written after the
 * spread wins, which is how the switch gets its wider label.
 */
const row = { style: styles.row, labelWidth: styles.labelWidth };
