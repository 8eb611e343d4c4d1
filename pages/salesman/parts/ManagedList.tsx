import { type ReactNode, useRef } from 'react';

import type { ListSource } from '@/app/api/line';
import type { DeviceEvents } from '@/app/events';
import { useDeviceEvent } from '@/app/navigation';
import { type ListHandle, QVListView } from '@/common';

type ManagedListProps<Row> = ListSource & {
  params: object;
  /** The event that is sent when one of the records changes. */
  changed: keyof DeviceEvents;
  renderRow: (row: Row) => ReactNode;
};

/** A list of records that are edited on other pages. It reloads when a record changes. */
export function ManagedList<Row>({ params, changed, renderRow, ...source }: ManagedListProps<Row>) {
  const list = useRef<ListHandle>(null);
  useDeviceEvent(changed, () => list.current?._init());
  return (
    <QVListView<Row>
      ref={list}
      {...source}
      params={params}
      renderRow={renderRow}
      emptyText="暂无数据"
      emptyImg="empty01"
      noMoreText="没有更多数据了"
    />
  );
}
