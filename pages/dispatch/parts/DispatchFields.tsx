/*
 * Renders the fields for loading time, planned quantity and standard transit time, with a
 * drop-and-hook toggle above them when a handler for it is passed. The component holds no state:
 * it shows what is in form, and an edit travels back through onChange as a partial change with
 * just the edited field. The owner has to merge that change into its values and pass them down
 * again, or the input keeps its old content.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { isDropAndHook } from '@/business/waybill';
import { FormInput, FormSelect, Row, Toggle } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import type { DispatchFormValues } from '../dispatchForm';

type DispatchFieldsProps = {
  form: DispatchFormValues;
  /** The unit of the planned quantity. */
  unit: string;
  onChange: (change: Partial<DispatchFormValues>) => void;
  /**
   * Called to switch drop-and-hook (甩挂) on or off. Not passed when several vehicles are dispatched at once, because
   * they keep the order's mode.
   */
  onModeChange?: (usesDropAndHook: boolean) => void;
};

/** The fields for loading time, quantity and standard transit time. */
export function DispatchFields({ form, unit, onChange, onModeChange }: DispatchFieldsProps) {
  // The picker and dayjs spell the same pattern differently: dayjs needs capital YYYY and DD,
  // because lower-case dd means a weekday there. The default is the time already in the form, or
  // the current time if that is empty.
  async function selectLoadTime() {
    const loadTime = await DataModule.selectDate({
      format: 'yyyy-MM-dd HH:mm:ss',
      title: '时间选择',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: form.loadTime || dayjs().format('YYYY-MM-DD HH:mm:ss'),
    });
    // An empty result leaves the earlier time in place, so the time is emptied through the clear
    // button alone.
    if (loadTime) onChange({ loadTime });
  }
  // The empty string is falsy, so after clearing the button disappears and the picker starts at
  // the current time again.
  const renderClearButton = () => <ClearButton label="清除装货时间" onClear={() => onChange({ loadTime: '' })} />;
  return (
    <View>
      {onModeChange ? (
        <Row
          {...rowProps}
          label="是否为甩挂模式"
          labelWidth={styles.wideLabelWidth}
          right={<Toggle label="是否为甩挂模式" value={isDropAndHook(form)} onValueChange={onModeChange} />}
        />
      ) : null}
      <FormSelect
        {...rowProps}
        label="规定装货时间"
        placeholder="请选择时间"
        selected={{ value: form.loadTime }}
        onPress={selectLoadTime}
        icon={{ picture: 'iconTime' }}
        renderRight={form.loadTime ? renderClearButton : undefined}
      />
      <FormInput
        {...rowProps}
        required
        label="计划发货量"
        placeholder="请输入计划发货量"
        keyboardType="decimal-pad"
        value={form.weight}
        onChange={(text) => onChange({ weight: cleanNumber(text) })}
        unit={unit}
      />
      <FormInput
        {...rowProps}
        label="标准时效"
        placeholder="请输入标准时效"
        keyboardType="decimal-pad"
        value={form.transitHours}
        onChange={(text) => onChange({ transitHours: cleanNumber(text) })}
        unit="h"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
  wideLabelWidth: { width: px2dp(280) },
});
/**
 * Has to stay below styles, which it reads while the module loads. The component reads it later,
 * when it renders.
 */
const rowProps = { style: styles.row, labelWidth: styles.labelWidth };
