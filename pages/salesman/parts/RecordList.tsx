import { type ReactNode, useRef } from 'react';

import type { ListSource } from '@/app/api/endpoint';
import type { DeviceEvents } from '@/app/events';
import { useDeviceEvent } from '@/app/navigation';
import { type ListHandle, QVListView } from '@/common';

type RecordListProps<Row, Params> = ListSource<Row, Params> & {
  params: Params;
  /** The event that is sent when one of the records changes. */
  changeEvent: keyof DeviceEvents;
  renderRow: (row: Row) => ReactNode;
};

/** A list of records that are edited on other pages. It reloads when a record changes. */
export function RecordList<Row, Params extends object>({
  params,
  changeEvent,
  renderRow,
  ...source
}: RecordListProps<Row, Params>) {
  const listRef = useRef<ListHandle>(null);
  useDeviceEvent(changeEvent, () => listRef.current?._init());
  return (
    <QVListView
      ref={listRef}
      {...source}
      params={params}
      renderRow={renderRow}
      emptyText="暂无数据"
      emptyImg="empty01"
      noMoreText="没有更多数据了"
    />
  );
}
