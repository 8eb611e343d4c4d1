import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVListView, SearchFilterBar } from '@/common';

import { type FleetDriver, operationStates } from './fleet';
import { endOperation, restoreOperation } from './operation';
import { FleetDriverRow } from './parts/FleetDriverRow';
import { FootButtons } from './parts/FootButtons';

const sections = { isDelete: { title: '司机状态', options: operationStates, preset: [1] } } as const;

/** Lists the company's drivers. */
export function CarManagerDriverManagement() {
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refrashEntDriverList', () => list.current?._init());
  const [asked, setAsked] = useState<object>({ nameAndMobile: '', isDelete: 1 });

  const end = ({ driverId, name = '' }: FleetDriver) =>
    endOperation(name, () => api.fleet.relieveDriverOperate({ driverId }));
  const restore = ({ driverId, name = '' }: FleetDriver) =>
    restoreOperation(name, {
      what: '司机',
      check: () => api.fleet.checkDriverOperation({ driverId }),
      restore: () => api.fleet.takeEffectDriverOperationRela({ driverId }),
    });

  return (
    <View style={styles.page}>
      <SearchFilterBar
        placeholder="请输入司机名字或手机号"
        actionText="搜索"
        ignoreTextAfterReset
        sections={sections}
        onChange={(nameAndMobile, { isDelete = null }) => setAsked({ nameAndMobile, isDelete })}
      />
      <QVListView<FleetDriver>
        ref={list}
        {...lists.fleet.pageEntOrFleetDriver}
        params={asked}
        keyProps="driverId"
        renderRow={(driver) => <FleetDriverRow detail={driver} onEnd={end} onRestore={restore} />}
        emptyText="暂未搜索到相关信息"
      />
      <FootButtons
        buttons={[
          { text: '新增司机', icon: 'iconAddBlue', onClick: () => goTo('CarManagerAddDriver') },
          { text: '司机审核', icon: 'iconTaskBlue', onClick: () => goTo('CarManagerDriverReviewList') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
