/*
 * Shows the devices that match a search text, a type and an online state. The filter bar replaces
 * the filter state, which goes unchanged to the list as its parameters. The list starts again when
 * the add and edit page reports a saved device. Removal runs from a row through a confirmation
 * dialog to the server.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, showMessageBox, tip, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type ListHandle, PictureHeader, QVListView, SearchFilterBar, WideButton } from '@/common';

import { type Device, deviceTypes } from './devices';
import { DeviceListItem } from './parts/DeviceListItem';

/**
 * The keys are the names that onChange reads. The offline value of 0 is falsy, but it survives
 * there, because a default in destructuring replaces only undefined. With an "or" operator,
 * choosing offline would be the same as choosing no state.
 */
const sections = {
  equType: { title: '设备类型', options: deviceTypes.map(({ code, name }) => ({ name, val: code })) },
  status: {
    title: '设备状态',
    options: [
      { name: '在线', val: 1 },
      { name: '离线', val: 0 },
    ],
  },
} as const;

/** Lists the fleet's devices (DVRs) that transmit the position and video of vehicles. */
export function CarManagerDeviceList() {
  const listRef = useRef<ListHandle>(null);
  // CarManagerDeviceAddandEdit sends this event after a successful save.
  useDeviceEvent('rDevicelist', () => listRef.current?._init());
  const [filter, setFilter] = useState<ListParams<'fleet.pageArchivesCarEquipment'>>({
    equOrCarNo: '',
    status: '',
    equType: '',
  });

  async function remove(id: string) {
    const reply = await api.fleet.removeByEquId({ id });
    if (!reply.success) tip(reply.msg);
  }
  // The dialog names the device by the number that users know, while the request needs its id.
  const confirmRemoval = ({ id, equNo }: Device) =>
    showMessageBox({
      title: '提示',
      text: `确认删除设备${equNo}？`,
      okText: '确定',
      cancelText: '取消',
      okFn: () => remove(id),
    });

  return (
    <View style={styles.page}>
      <PictureHeader background="devicebg" title="sbgfText" />
      <SearchFilterBar
        placeholder="请输入设备号或绑定车辆"
        actionText="搜索"
        ignoreTextAfterReset
        sections={sections}
        onChange={(equOrCarNo, { status = '', equType = '' }) => setFilter({ equOrCarNo, status, equType })}
      />
      <QVListView
        ref={listRef}
        {...lists.fleet.pageArchivesCarEquipment}
        params={filter}
        renderRow={(device) => <DeviceListItem device={device} onRemove={confirmRemoval} />}
        emptyText="暂未搜索到相关信息"
        renderFooter={() => <View style={styles.listFooter} />}
      />
      <WideButton text="新增设备" onClick={() => goTo('CarManagerDeviceAddandEdit')} style={styles.addButton} />
    </View>
  );
}

/**
 * The button floats over the list, so the list's footer adds empty space that lets the last row
 * scroll out from under it. Change the footer's height together with the button's position.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  listFooter: { height: px2dp(140) },
  addButton: { position: 'absolute', bottom: px2dp(60), alignSelf: 'center', width: px2dp(280) },
});
