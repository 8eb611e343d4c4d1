import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Button, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { LiveSource, LiveVehicle } from '../useLiveTransport';

import { LiveSourceCard } from './LiveSourceCard';

type TransportFilterPanelProps = {
  carList: LiveVehicle[];
  carListNoAddress: LiveVehicle[];
  sourceList: LiveSource[];
  /** The screen's setter, called before `submit`. */
  onChange: (key: 'status' | 'type', value: number | null) => unknown;
  select: (source: LiveSource) => unknown;
  reset: () => unknown;
  submit: () => unknown;
};

type Name = '所属货源' | '车辆状态';
const names: Name[] = ['所属货源', '车辆状态'];
const states = [
  { code: null, name: '全部' },
  { code: 1, name: '未装货' },
  { code: 2, name: '运输中' },
];

type CountsProps = Pick<TransportFilterPanelProps, 'carList' | 'carListNoAddress'>;
const openUnplaced = (carListNoAddress: LiveVehicle[]) => goTo('CarManagerCarNoPosition', { carListNoAddress });

const Counts = ({ carList, carListNoAddress }: CountsProps) => (
  <Touchable accessibilityRole="button" onPress={() => openUnplaced(carListNoAddress)} style={styles.counts}>
    <Text style={styles.text}>{`正常定位:${carList.length}辆`}</Text>
    <Text style={[styles.text, styles.wide]}>
      无定位:<Text style={styles.unplaced}>{carListNoAddress.length}</Text>辆
    </Text>
    <Picture name="iconRightGray02" size={px2dp(24)} />
  </Touchable>
);

/** Over the map: whose vehicles it shows and in which state, and how many there are. */
export function TransportFilterPanel({ carList, carListNoAddress, sourceList, ...props }: TransportFilterPanelProps) {
  const [open, setOpen] = useState<Name>();
  const [state, setState] = useState(states[0]);

  function apply(code = state.code) {
    setOpen(undefined);
    props.onChange('status', null);
    props.onChange('type', code);
    return props.submit();
  }
  function reset() {
    setOpen(undefined);
    return props.reset();
  }
  const tab = (name: Name) => {
    const isChosen = name === '车辆状态' && state.code !== null;
    const isActive = open === name || isChosen;
    return (
      <Touchable
        key={name}
        accessibilityRole="tab"
        aria-selected={open === name}
        onPress={() => setOpen(open === name ? undefined : name)}
        style={styles.tab}
      >
        <Text style={[styles.tabText, isActive && styles.active]}>{isChosen ? state.name : name}</Text>
        <Picture
          name={open === name ? 'iconTop' : 'iconBottom'}
          color={isActive ? Colors.primary4 : Colors.text3}
          size={px2dp(24)}
        />
      </Touchable>
    );
  };

  return (
    <>
      {open ? <Pressable accessibilityLabel="关闭" onPress={() => setOpen(undefined)} style={styles.mask} /> : null}
      <View style={styles.bar}>{names.map(tab)}</View>
      {open ? (
        <View style={styles.drop}>
          <Counts carList={carList} carListNoAddress={carListNoAddress} />
          {open === '车辆状态' ? (
            <View style={styles.chips}>
              {states.map((one) => (
                <Touchable
                  key={one.name}
                  accessibilityRole="radio"
                  aria-checked={one === state}
                  onPress={() => {
                    setState(one);
                    return apply(one.code);
                  }}
                  style={[styles.chip, one === state && styles.chosen]}
                >
                  <Text style={[styles.text, one === state && styles.active]}>{one.name}</Text>
                </Touchable>
              ))}
            </View>
          ) : (
            <>
              <ScrollView style={styles.sources}>
                {sourceList.length ? (
                  sourceList.map((source) => (
                    <LiveSourceCard key={source.id} source={source} onClick={() => props.select(source)} />
                  ))
                ) : (
                  <Text style={styles.none}>暂无货源</Text>
                )}
              </ScrollView>
              <View style={styles.keys}>
                <Button.Submit
                  text="重置"
                  onClick={reset}
                  boxStyle={[styles.key, styles.reset]}
                  btnTextStyle={styles.active}
                />
                <Button.Submit text="提交" onClick={() => apply()} boxStyle={styles.key} />
              </View>
            </>
          )}
        </View>
      ) : (
        <View pointerEvents="box-none" style={styles.tags}>
          <View style={styles.tag}>
            <Text style={styles.text}>
              正常定位:<Text style={styles.active}>{carList.length}</Text>辆
            </Text>
          </View>
          <Touchable accessibilityRole="button" onPress={() => openUnplaced(carListNoAddress)} style={styles.tag}>
            <Text style={styles.text}>
              无定位 :<Text style={styles.unplaced}>{carListNoAddress.length}</Text>辆
            </Text>
            <Picture name="iconRightGray02" size={px2dp(22)} />
          </Touchable>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  bar: { flexDirection: 'row', height: px2dp(88), backgroundColor: Colors.fill1 },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(8) },
  tabText: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  active: { color: Colors.primary4 },
  drop: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  counts: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(32),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  wide: { flex: 1 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  unplaced: { color: Colors.danger4 },
  chips: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(24) },
  chip: {
    flex: 1,
    height: px2dp(68),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  chosen: { backgroundColor: Colors.primary1 },
  sources: { maxHeight: px2dp(770), marginTop: px2dp(8) },
  none: { paddingVertical: px2dp(80), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  keys: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(20) },
  key: { flex: 1, width: undefined, height: px2dp(80), borderRadius: px2dp(40) },
  reset: { backgroundColor: Colors.primary1 },
  tags: { flexDirection: 'row', gap: px2dp(16), padding: px2dp(20) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(18),
    paddingVertical: px2dp(10),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
});
