/*
 * Draws a bar with the total, the list below it, and a drawer that covers the list while it is
 * open. The component doesn't keep the carrier, the days or the open state itself: they come in as
 * props, and each change goes out through `onChange`. "确定" and "重置" go through
 * `useVehicleCriteria`, which gets the page's `search` callback. The same hook also receives the
 * state options that are loaded on mount.
 */
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { api } from '@/app/api';
import { useBackKeyWhile } from '@/app/host';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { createOptionsUpdater, type CriteriaSearchHandler, useVehicleCriteria } from '@/business/vehicles';
import { Button, type DateRange, FilterTime, SearchBtn, Text, Touchable } from '@/common';
import { Section } from '@/common/filter/Section';
import { hasOnlyOneDate } from '@/common/filter/sections';
import { Picture } from '@/images';

import type { StateOption } from '../apiTypes';

import { sumTextStyle } from './sumTextStyle';

type ServiceChargeSettleFilterProps = DateRange & {
  /**
   * If false, nothing is rendered, not even `children`.
   */
  isFilterShow: boolean;
  /** Whether the drawer is open. */
  isFilterSelectShow: boolean;
  /** The total service fee of all waybills that match the filter. */
  total: string | number;
  /** Name of the selected carrier. */
  carrier?: string;
  /** Called to set one of the page's fields. */
  onChange: (field: string, value: unknown) => unknown;
  /**
   * Called by the search button in the bar. The page has to change `isFilterSelectShow` itself.
   */
  onClickSearchText: () => unknown;
  /** Called to let the user select a carrier. */
  showPicker: () => unknown;
  /** Called after a tap on "确定" or "重置": the page now has to apply its fields. */
  search: CriteriaSearchHandler;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Shows the total service fees above the list, with a drawer that filters both the total and the list by carrier and
 * day.
 */
export function ServiceChargeSettleFilter({ onChange, search, ...props }: ServiceChargeSettleFilterProps) {
  const { isFilterShow, isFilterSelectShow: isOpen, total, carrier, startTime, endTime } = props;
  const { setCriteria, submit, reset } = useVehicleCriteria(search);
  // The vehicle and device states are not for this drawer: `submit` passes them to the fleet's vehicle filter
  // (`useFleetCriteria`), which stores them when the manager saves a selection.
  useEffect(() => {
    // Both requests have already started when they are passed in, so they run side by side and
    // each reply fills only its own options.
    async function load(
      optionsField: 'carStateOptions' | 'equipmentStateOptions',
      request: Promise<ServerReply<StateOption[]>>,
    ) {
      const { success, data } = await request;
      // A failed reply leaves the criteria as they were. A successful one without data counts as
      // an empty list of options.
      if (success) setCriteria(createOptionsUpdater(optionsField, data ?? []));
    }
    void load('carStateOptions', api.supply.getCarStateCarManager({}));
    void load('equipmentStateOptions', api.supply.getEquipmentStateCarManager({}));
  }, [setCriteria]);
  // While the drawer is open, the back key closes it instead of leaving the page. The hook has to
  // come before the early return below. `close` can be used here already, because function
  // declarations are hoisted.
  useBackKeyWhile(isFilterShow && isOpen, close);
  if (!isFilterShow) return null;

  // The fields must be cleared before `reset`, because the page's `search` reads them. In the
  // opposite order, the list would be filtered by the old carrier and days again.
  function resetAll() {
    onChange('carrier', undefined);
    onChange('startTime', '');
    onChange('endTime', '');
    reset();
  }
  // Runs only while the drawer is open, from the back key or a tap beside the panel, so inverting
  // the flags sets them to false. It doesn't call `search`, so the list keeps the filter that was
  // last applied.
  function close() {
    onChange('isFilterSelectShow', !isOpen);
    onChange('isFilterShow', !isFilterShow);
  }
  // Stands above the total while the drawer is closed, and in the same row as the total while it
  // is open.
  const caption = <Text style={styles.caption}>总服务费（元）</Text>;
  return (
    <View style={[styles.fill, props.style]}>
      <View style={[styles.bar, isOpen && styles.expandedBar]}>
        {isOpen ? null : caption}
        <View style={styles.row}>
          {isOpen ? caption : null}
          <Text numberOfLines={1} style={styles.total}>
            {total}
          </Text>
          <SearchBtn isBtnIcon visible={isOpen} onSearch={props.onClickSearchText} />
        </View>
      </View>
      <View style={styles.fill}>
        {props.children}
        {isOpen ? (
          <View style={styles.overlay}>
            <View style={styles.panel}>
              <Section title="承运方">
                <Touchable accessibilityRole="button" onPress={props.showPicker} style={styles.carrierButton}>
                  <Text numberOfLines={1} style={styles.carrierText}>
                    {carrier ?? '全部'}
                  </Text>
                  <Picture name="iconDownGray" size={px2dp(24)} />
                </Touchable>
              </Section>
              <FilterTime title="完成时间" startTime={startTime} endTime={endTime} onChange={onChange} />
              <View style={styles.buttons}>
                <Button.Submit
                  text="重置"
                  onClick={resetAll}
                  boxStyle={[styles.button, styles.resetButton]}
                  btnTextStyle={styles.resetText}
                />
                <Button.Submit
                  text="确定"
                  onClick={() => submit()}
                  disabled={hasOnlyOneDate({ startTime, endTime })}
                  boxStyle={[styles.button, hasOnlyOneDate({ startTime, endTime }) && styles.disabled]}
                />
              </View>
            </View>
            <Touchable accessibilityLabel="关闭" activeOpacity={1} onPress={close} style={styles.fill} />
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `overlay` fills the view that contains the list, not the whole component, so the bar with the
 * total and the search button stays visible and usable. The panel takes the height of its
 * contents, and the touchable area below it takes the rest. `total` needs `flex: 1` to push the
 * search button to the right edge and to shorten a long number.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(20), backgroundColor: Colors.fill1 },
  expandedBar: { backgroundColor: Colors.fill4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  total: { ...sumTextStyle, flex: 1 },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
  panel: { paddingBottom: px2dp(24), backgroundColor: Colors.fill1 },
  carrierButton: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: '1%',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  carrierText: { flex: 1, fontSize: px2dp(28), color: Colors.text5 },
  buttons: { flexDirection: 'row', gap: px2dp(22), marginTop: px2dp(40), paddingHorizontal: px2dp(24) },
  button: { flex: 1, width: 'auto', height: px2dp(80), borderRadius: px2dp(40) },
  disabled: { opacity: 0.5 },
  resetButton: { backgroundColor: Colors.fill4 },
  resetText: { color: Colors.text5 },
});
