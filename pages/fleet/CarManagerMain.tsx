/*
 * Builds the query of the vehicle list from two pieces of state. `filter` follows each change in
 * the filter bar at once, while `criteriaParams` changes only when the panel calls `search`. The
 * totals travel the other way: the list reports them through `listProps`, and the filter receives
 * them as `data`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { HeaderButton, type ListHandle, QVHeader, QVListView, useListSummary } from '@/common';

import { CarManagerMenu } from './parts/CarManagerMenu';
import { FleetVehicleFilter } from './parts/FleetVehicleFilter';
import { FleetVehicleRow } from './parts/FleetVehicleRow';
import type { FleetTotals } from './parts/FleetVehicleTotals';

type FilterCodes = (string | number)[];
/**
 * The type of the state is inferred from this object. Without the casts, the empty arrays would
 * not accept any codes or names later.
 */
const emptyCriteriaParams = {
  carStates: [] as FilterCodes,
  equipmentStates: [] as FilterCodes,
  fleetNames: [] as string[],
};

/** The fleet manager's home page, with a menu and the vehicles by kind and group. */
export function CarManagerMain({ route }: ScreenProps<'CarManagerMain'>) {
  const listRef = useRef<ListHandle>(null);
  const { summary: totals = {}, listProps } = useListSummary<FleetTotals>();
  // Does nothing while the list is not mounted, since the ref is null then.
  const reload = () => listRef.current?._init();
  useDeviceEvent('rCarlist', reload);
  const [filter, setFilter] = useState({ type: 1, carNo: '', isFilterSelectShow: false });
  const [criteriaParams, setCriteriaParams] = useState(emptyCriteriaParams);

  // Counts the groups of the last search, not those being ticked in the open panel: three give
  // '分组(3)', none gives '分组'.
  const selectedGroupCount = criteriaParams.fleetNames.length;
  const groupsButton = (
    <HeaderButton
      text={selectedGroupCount ? `分组(${selectedGroupCount})` : '分组'}
      onClick={() => setFilter((previous) => ({ ...previous, isFilterSelectShow: !previous.isFilterSelectShow }))}
    />
  );
  // Only an explicit `isTab: false` leaves the left side of the header to its default. If the
  // parameter is missing, the page counts as a tab and the left side stays empty.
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
        isFilterSelectShow={filter.isFilterSelectShow}
        type={filter.type}
        data={totals}
        onChange={(field, value) =>
          field !== 'isFilterShow' && setFilter((previous) => ({ ...previous, [field]: value }))
        }
        search={(carStates, equipmentStates, fleetNames) => {
          // The criteria are replaced as a whole, whereas the filter is spread, so that closing
          // the panel keeps the chosen kind and the typed plate.
          setCriteriaParams({ carStates, equipmentStates, fleetNames });
          setFilter((previous) => ({ ...previous, isFilterSelectShow: false }));
        }}
      >
        <View style={styles.list}>
          <QVListView
            ref={listRef}
            {...lists.fleet.pageEntOrFleetCar}
            params={{
              ...criteriaParams,
              carNo: filter.carNo,
              type: filter.type,
              typeList: [filter.type],
              isDelete: null,
            }}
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
