import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { HeaderButton, type ListHandle, QVHeader, QVListView, useListSummary } from '@/common';

import type { FleetVehicle } from './fleet';
import { CarManagerMenu } from './parts/CarManagerMenu';
import { FleetVehicleFilter } from './parts/FleetVehicleFilter';
import { FleetVehicleRow } from './parts/FleetVehicleRow';
import type { FleetTotals } from './parts/FleetVehicleTotals';

type Codes = (string | number)[];
const nothing = { carStates: [] as Codes, equipmentStates: [] as Codes, fleetNames: [] as string[] };

/** The fleet manager's home page, with a menu and the vehicles by kind and group. */
export function CarManagerMain({ route }: ScreenProps<'CarManagerMain'>) {
  const list = useRef<ListHandle>(null);
  const { summary: totals = {}, listProps } = useListSummary<FleetTotals>();
  const reload = () => list.current?._init();
  useDeviceEvent('rCarlist', reload);
  const [fields, setFields] = useState({ type: 1, carNo: '', isFilterSelectShow: false });
  const [criteria, setCriteria] = useState(nothing);

  const chosen = criteria.fleetNames.length;
  const groupsButton = (
    <HeaderButton
      text={chosen ? `分组(${chosen})` : '分组'}
      onClick={() => setFields((previous) => ({ ...previous, isFilterSelectShow: !previous.isFilterSelectShow }))}
    />
  );
  return (
    <View style={styles.page}>
      <QVHeader
        title="车队"
        renderLeft={route.params.isTab === false ? undefined : () => null}
        renderRight={() => groupsButton}
      />
      <CarManagerMenu />
      <FleetVehicleFilter
        // A tap outside the panel also tries to hide the whole filter. The filter has to stay, because it contains the
        // list.
        isFilterShow
        isFilterSelectShow={fields.isFilterSelectShow}
        type={fields.type}
        data={totals}
        onChange={(field, value) =>
          field !== 'isFilterShow' && setFields((previous) => ({ ...previous, [field]: value }))
        }
        search={(carStates, equipmentStates, fleetNames) => {
          setCriteria({ carStates, equipmentStates, fleetNames });
          setFields((previous) => ({ ...previous, isFilterSelectShow: false }));
        }}
      >
        <View style={styles.list}>
          <QVListView<FleetVehicle>
            ref={list}
            {...lists.fleet.pageEntOrFleetCar}
            params={{ ...criteria, carNo: fields.carNo, type: fields.type, typeList: [fields.type], isDelete: null }}
            {...listProps}
            renderRow={(vehicle) => <FleetVehicleRow detail={vehicle} />}
            emptyText="暂未搜索到相关信息"
          />
        </View>
      </FleetVehicleFilter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
});
