import { View } from 'react-native';

import type { DeviceEvents } from '@/app/events';
import { goBack, sendDeviceEvent } from '@/app/navigation';

import { QVHeader, type QVHeaderProps } from '../header/QVHeader';

import { SelectList, type SelectListProps } from './SelectList';

/** `Omit` alone would merge the two kinds of lists into one type. */
type DistributiveOmit<Props, Field extends string> = Props extends unknown ? Omit<Props, Field> : never;

/** The events whose payload can be a row of this type. */
type EventNameWithPayload<Row> = {
  [Name in keyof DeviceEvents]: Row extends DeviceEvents[Name] ? Name : never;
}[keyof DeviceEvents];

type SelectPageProps<Row, Params> = DistributiveOmit<SelectListProps<Row, Params>, 'onSelect'> &
  Pick<QVHeaderProps, 'title' | 'renderRight'> & {
    /** The event that sends the selected row to the page that waits for it. The picker page then closes. */
    event?: EventNameWithPayload<Row>;
    /** Called instead of sending an event. */
    onSelect?: (row: Row) => unknown;
  };

/** A page where the user selects one of many rows. */
export function SelectPage<Row, Params extends object>({
  title,
  renderRight,
  event,
  onSelect,
  ...listProps
}: SelectPageProps<Row, Params>) {
  function handleSelect(row: Row) {
    if (!event) return onSelect?.(row);
    sendDeviceEvent(event, row as never);
    goBack();
  }
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={title} renderRight={renderRight} />
      <SelectList {...(listProps as SelectListProps<Row, Params>)} onSelect={handleSelect} />
    </View>
  );
}
