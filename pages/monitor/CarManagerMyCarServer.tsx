/*
 * Shows a searchable, filterable list of vehicles with a button for adding one. The filter exists
 * twice: the panel changes an edited selection, and only the applied one reaches the header and
 * the request. Submitting copies the edited selection to the applied one. The list is controlled
 * through its parameters and, for events from other pages, through its ref.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, type ListHandle, QVListView, useDebouncedValue, useListSummary } from '@/common';
import { iconAssets } from '@/images';

import { ServerMyCarFilter } from './parts/ServerMyCarFilter';
import { ServerMyCarHeader } from './parts/ServerMyCarHeader';
import { ServerMyCarItem } from './parts/ServerMyCarItem';
import { initialSelection, toRequestParams, type VehicleFilterSelection } from './serverFilter';

/**
 * Lists the company's vehicles and what they are doing now. By default, shows only vehicles in operation that have the
 * location service.
 */
export function CarManagerMyCarServer() {
  const listRef = useRef<ListHandle>(null);
  // `listProps` connects the list to `summary`. Without a summary the header gets no total; a
  // summary without a total counts as 0.
  const { summary, listProps } = useListSummary<{ total?: number }>();
  // Both events restart the list through its ref. Nothing happens while no list is mounted.
  useDeviceEvent('refrashServerMyCarList', () => listRef.current?._init());
  useDeviceEvent('rCarlist', () => listRef.current?._init());
  const [searchText, setSearchText] = useState('');
  // Trimmed first, so spaces alone do not filter. The delay keeps each keystroke from changing the
  // list's parameters.
  const carNo = useDebouncedValue(searchText.trim());
  const [appliedSelection, setAppliedSelection] = useState(initialSelection);
  // Closing the panel without submitting keeps these edits, so they are still there when it opens
  // again.
  const [editedSelection, setEditedSelection] = useState(initialSelection);
  const [isFilterShow, setIsFilterShow] = useState(false);

  // Sets both selections to the same value, so that the panel and the list agree. Resetting passes
  // an empty selection, which also clears the default filters instead of restoring them.
  function applySelection(selection: VehicleFilterSelection) {
    setIsFilterShow(false);
    setEditedSelection(selection);
    setAppliedSelection(selection);
  }
  return (
    <View style={styles.page}>
      <ServerMyCarHeader
        selection={appliedSelection}
        total={summary && (summary.total ?? 0)}
        onSearch={setSearchText}
        onToggleFilter={() => setIsFilterShow(!isFilterShow)}
        onRemove={(param) => {
          // The parameter is removed from both selections. If the edited one kept it, the next
          // submit would bring the removed filter back.
          setEditedSelection((previous) => ({ ...previous, [param]: undefined }));
          setAppliedSelection((previous) => ({ ...previous, [param]: undefined }));
        }}
      />
      <View style={styles.list}>
        <LinearGradient colors={[Colors.primary3, Colors.fill4]} style={styles.backgroundGradient} />
        <QVListView
          ref={listRef}
          {...lists.fleet.getAllCarManagementInfo}
          params={{ carNo, ...toRequestParams(appliedSelection) }}
          {...listProps}
          renderRow={(vehicle) => <ServerMyCarItem item={vehicle} />}
          emptyText="暂未搜索到相关信息"
          emptyImg="empty03"
          renderFooter={() => <View style={styles.listFooter} />}
        />
      </View>
      <Button.Submit
        text=" 添加车辆"
        icon={iconAssets.iconAddCircleBlue}
        onClick={() => goTo('CarManagerAddCarServer')}
        boxStyle={styles.addButton}
        btnTextStyle={styles.addButtonText}
      />
      <ServerMyCarFilter
        isFilterShow={isFilterShow}
        selection={editedSelection}
        onSelect={(param, option) => setEditedSelection((previous) => ({ ...previous, [param]: option }))}
        onClose={() => setIsFilterShow(false)}
        submit={() => applySelection(editedSelection)}
        reset={() => applySelection({})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  backgroundGradient: { position: 'absolute', left: 0, right: 0, height: px2dp(200) },
  listFooter: { height: px2dp(120) },
  addButton: {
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
  addButtonText: { fontSize: px2dp(30), color: Colors.primary4 },
});
