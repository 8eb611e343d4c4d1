import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { TrackTimeRangePicker } from '@/business/tracking';
import { Text, Touchable, useToday } from '@/common';
import { Picture } from '@/images';

import { TrackMap } from './parts/TrackMap';
import { daySpan, daysSpan, wholeTrack } from './track';

const days = ['今天', '昨天', '前天'];
const short = (time: string) => dayjs(time).format('MM.DD');

/** Plays back the track of a vehicle for one day or a time span of up to a week, or for one waybill. */
export function CarManagerMapViewLine({ route: { params } }: ScreenProps<'CarManagerMapViewLine'>) {
  const { carNo, transportId } = params;
  useToday();
  /**
   * The selected tab, which determines the time span. Empty if the user has picked the dates. For a waybill, the whole
   * track is selected at first.
   */
  const [option, setOption] = useState(transportId ? '全程' : days[0]);
  const [picked, setPicked] = useState(wholeTrack);
  const span = !option ? picked : option === '全程' ? wholeTrack : daySpan(days.indexOf(option));
  const [isShowTimeSelect, setIsShowTimeSelect] = useState(false);

  const own = option ? '自定义' : `${short(span.startDate)}-${short(span.endDate)}`;
  const tab = (name: string, isChosen: boolean, onPress: () => unknown) => (
    <Touchable key={name} accessibilityRole="tab" aria-selected={isChosen} onPress={onPress} style={styles.day}>
      <Text style={[styles.text, isChosen && styles.chosen]}>{name}</Text>
    </Touchable>
  );
  return (
    <>
      <TrackMap
        asked={{ carNo, transportId, ...span }}
        renderMore={(parkings) => (
          <>
            <Touchable
              accessibilityRole="button"
              onPress={() => goTo('CarManagerParkingDetail', { carNo, transportId, ...span })}
              style={styles.parking}
            >
              <Text style={styles.text}>{`停车${parkings?.length ?? '--'}次`}</Text>
              <Picture name="iconRightGray02" size={px2dp(24)} />
            </Touchable>
            <View style={styles.days}>
              {(transportId ? ['全程'] : days).map((name) => tab(name, name === option, () => setOption(name)))}
              {tab(own, !option, () => setIsShowTimeSelect(true))}
            </View>
          </>
        )}
      />
      {isShowTimeSelect ? (
        <TrackTimeRangePicker
          kind="days"
          // The picker needs only the dates. The times of day are for the request.
          startDate={span.startDate.slice(0, 10)}
          endDate={span.endDate.slice(0, 10)}
          onChange={() => setIsShowTimeSelect(false)}
          search={(startDate, endDate) => {
            setOption('');
            setPicked(daysSpan(startDate, endDate));
          }}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  parking: { height: px2dp(64), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  days: {
    flexDirection: 'row',
    marginTop: px2dp(8),
    paddingTop: px2dp(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  day: { flex: 1, height: px2dp(64), alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  chosen: { fontWeight: 'bold', color: Colors.primary4 },
});
