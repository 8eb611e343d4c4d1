import { View } from 'react-native';

import type { DeviceEvents } from '@/app/events';
import { goBack, sendDeviceEvent } from '@/app/navigation';

import { QVHeader, type QVHeaderProps } from '../header/QVHeader';

import { PickList, type PickListProps } from './PickList';

/** `Omit` alone would merge the two kinds of lists into one type. */
type Without<Props, Field extends string> = Props extends unknown ? Omit<Props, Field> : never;

/** The events whose payload can be a row of this type. */
type EventWith<Row> = {
  [Name in keyof DeviceEvents]: Row extends DeviceEvents[Name] ? Name : never;
}[keyof DeviceEvents];

type PickPageProps<Row> = Without<PickListProps<Row>, 'onPick'> &
  Pick<QVHeaderProps, 'title' | 'renderRight'> & {
    /** The event that sends the selected row to the page that waits for it. The picker page then closes. */
    event?: EventWith<Row>;
    /** Called instead of sending an event. */
    onPick?: (row: Row) => unknown;
  };

/** A page where the user selects one of many rows. */
export function PickPage<Row>({ title, renderRight, event, onPick, ...list }: PickPageProps<Row>) {
  function take(row: Row) {
    if (!event) return onPick?.(row);
    sendDeviceEvent(event, row as never);
    goBack();
  }
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={title} renderRight={renderRight} />
      <PickList {...(list as PickListProps<Row>)} onPick={take} />
    </View>
  );
}
