/*
 * Lists drivers by name or mobile number and by state, and lets a manager take them out of service
 * or return them. The filter bar replaces the filter state, and the list takes that state as its
 * parameters. The row component only reports which action was pressed. The handlers here supply
 * the requests, and the shared functions in operation run the dialogs.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVListView, SearchFilterBar } from '@/common';

import { type FleetDriver, operationStateOptions } from './fleet';
import { confirmReturnToService, confirmTakeOutOfService } from './operation';
import { FleetDriverRow } from './parts/FleetDriverRow';
import { FooterButtons } from './parts/FooterButtons';

/**
 * The preset has to agree with the initial isDelete in the filter below, or the bar would show one
 * state while the first request asked for another.
 */
const sections = { isDelete: { title: '司机状态', options: operationStateOptions, preset: [1] } } as const;

/** Lists the company's drivers. */
export function CarManagerDriverManagement() {
  const listRef = useRef<ListHandle>(null);
  // The event name is matched as text, so its spelling must stay the same as the sender's.
  useDeviceEvent('refrashEntDriverList', () => listRef.current?._init());
  const [filter, setFilter] = useState<ListParams<'fleet.pageEntOrFleetDriver'>>({ nameAndMobile: '', isDelete: 1 });

  // The name may be absent, and the default keeps "undefined" out of the dialog.
  const handleTakeOutOfService = ({ driverId, name = '' }: FleetDriver) =>
    confirmTakeOutOfService(name, () => api.fleet.relieveDriverOperate({ driverId }));
  const handleReturnToService = ({ driverId, name = '' }: FleetDriver) =>
    confirmReturnToService(name, {
      subject: '司机',
      // Both are functions, so confirmReturnToService controls when the check and the restoring
      // request are sent.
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
        onChange={(nameAndMobile, { isDelete = null }) => setFilter({ nameAndMobile, isDelete })}
      />
      <QVListView
        ref={listRef}
        {...lists.fleet.pageEntOrFleetDriver}
        params={filter}
        keyProps="driverId"
        renderRow={(driver) => (
          <FleetDriverRow
            detail={driver}
            onTakeOutOfService={handleTakeOutOfService}
            onReturnToService={handleReturnToService}
          />
        )}
        emptyText="暂未搜索到相关信息"
      />
      <FooterButtons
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
