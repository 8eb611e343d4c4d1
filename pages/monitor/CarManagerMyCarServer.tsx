import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, type ListHandle, QVListView, useDebouncedValue, useListSummary } from '@/common';
import { iconAssets } from '@/images';

import type { MonitoredVehicle } from './monitored';
import { ServerMyCarFilter } from './parts/ServerMyCarFilter';
import { ServerMyCarHeader } from './parts/ServerMyCarHeader';
import { ServerMyCarItem } from './parts/ServerMyCarItem';
import { askedBy, type Choices, firstChoices } from './serverFilter';

/**
 * Lists the company's vehicles and what they are doing now. By default, shows only vehicles in operation that have the
 * location service.
 */
export function CarManagerMyCarServer() {
  const list = useRef<ListHandle>(null);
  const { summary, listProps } = useListSummary<{ total?: number }>();
  useDeviceEvent('refrashServerMyCarList', () => list.current?._init());
  useDeviceEvent('rCarlist', () => list.current?._init());
  const [text, setText] = useState('');
  const carNo = useDebouncedValue(text.trim());
  const [applied, setApplied] = useState(firstChoices);
  const [ticked, setTicked] = useState(firstChoices);
  const [isFilterShow, setIsFilterShow] = useState(false);

  function apply(choices: Choices) {
    setIsFilterShow(false);
    setTicked(choices);
    setApplied(choices);
  }
  return (
    <View style={styles.page}>
      <ServerMyCarHeader
        choices={applied}
        total={summary && (summary.total ?? 0)}
        onSearch={setText}
        onFilter={() => setIsFilterShow(!isFilterShow)}
        onRemove={(param) => {
          setTicked((previous) => ({ ...previous, [param]: undefined }));
          setApplied((previous) => ({ ...previous, [param]: undefined }));
        }}
      />
      <View style={styles.list}>
        <LinearGradient colors={[Colors.primary3, Colors.fill4]} style={styles.band} />
        <QVListView<MonitoredVehicle>
          ref={list}
          {...lists.fleet.getAllCarManagementInfo}
          params={{ carNo, ...askedBy(applied) }}
          {...listProps}
          renderRow={(vehicle) => <ServerMyCarItem item={vehicle} />}
          emptyText="暂未搜索到相关信息"
          emptyImg="empty03"
          renderFooter={() => <View style={styles.room} />}
        />
      </View>
      <Button.Submit
        text=" 添加车辆"
        icon={iconAssets.iconAddCircleBlue}
        onClick={() => goTo('CarManagerAddCarServer')}
        boxStyle={styles.add}
        btnTextStyle={styles.addText}
      />
      <ServerMyCarFilter
        isFilterShow={isFilterShow}
        ticked={ticked}
        onTick={(param, choice) => setTicked((previous) => ({ ...previous, [param]: choice }))}
        onClose={() => setIsFilterShow(false)}
        submit={() => apply(ticked)}
        reset={() => apply({})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  band: { position: 'absolute', left: 0, right: 0, height: px2dp(200) },
  room: { height: px2dp(120) },
  add: {
    position: 'absolute',
    bottom: px2dp(32),
    alignSelf: 'center',
    width: px2dp(300),
    height: px2dp(88),
    borderWidth: 1,
    borderColor: Colors.primary2,
    borderRadius: px2dp(44),
    backgroundColor: Colors.fill1,
  },
  addText: { fontSize: px2dp(30), color: Colors.primary4 },
});
