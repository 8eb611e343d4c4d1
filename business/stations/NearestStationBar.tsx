import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CurrentPosition, useHandle } from '@/app/host';
import { hidesErrorTip, isRefetch, msg, runInBackground, useOnAppReturn, useOnFocus } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { px2dp } from '@/app/theme';
import { getPosition, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { formatDistance, type StationPlace } from './places';

type LinkRowProps = { icon: PictureName; title: string; text?: string; onClick: () => unknown };

const LinkRow = ({ icon, title, text, onClick }: LinkRowProps) => (
  <Touchable accessibilityRole="button" onPress={onClick} style={styles.row}>
    <Picture name={icon} size={px2dp(44)} />
    <View style={styles.textColumn}>
      <Text style={styles.title}>{title}</Text>
      {text ? (
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      ) : null}
    </View>
    <Picture name="iconRightWhite" />
  </Touchable>
);

export type StationBarHandle = { updateNearestStation(): void };

type NearestStationBarProps<Station> = {
  ref?: Ref<StationBarHandle>;
  /** The kind of station, such as "油站". */
  kind: string;
  /** Requests the station that is nearest to the driver. */
  loadNearestStation: (
    position: Pick<CurrentPosition, 'longitude' | 'latitude'>,
  ) => Promise<ServerReply<Station | null>>;
  onOpenMap: (station?: Station) => unknown;
  /** Opens the payment records. If omitted, the row for them is hidden. */
  onOpenRecords?: () => unknown;
};

/** The rows below a pay code: where the driver can pay with it, and what was paid with it. */
export function NearestStationBar<Station extends StationPlace>(props: NearestStationBarProps<Station>) {
  const { kind, loadNearestStation, onOpenMap, onOpenRecords } = props;
  const [station, setStation] = useState<Station>();

  /** Finds the nearest station. The previous station is shown until the new one has loaded. */
  async function updateNearestStation() {
    const position = await getPosition('latitude', 'point');
    if (!position) return;
    const reply = await loadNearestStation({ longitude: position.longitude, latitude: position.latitude });
    if (reply.success && reply.data) setStation(reply.data);
    // A minor toast, because another one may say why there is no pay code.
    if (!reply.success && reply.msg && !hidesErrorTip()) msg.emit('app:tip', { text: reply.msg, isMinor: true });
  }
  useOnFocus(() => void (isRefetch() ? runInBackground(updateNearestStation) : updateNearestStation()));
  useOnAppReturn(updateNearestStation);
  useHandle(props.ref, { updateNearestStation: () => void updateNearestStation() });

  const nearestText =
    station?.stationName && `最近${kind}：${station.stationName} | ${formatDistance(station.distince)}`;
  return (
    <View style={styles.panel}>
      <LinkRow icon="iconNavigationWhite" title={`${kind}导航`} text={nearestText} onClick={() => onOpenMap(station)} />
      {onOpenRecords ? (
        <>
          <View style={styles.divider} />
          <LinkRow icon="iconRecordWhite" title="交易记录" onClick={onOpenRecords} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: px2dp(28), borderRadius: px2dp(20), backgroundColor: 'rgba(255,255,255,0.18)' },
  row: { minHeight: px2dp(112), flexDirection: 'row', alignItems: 'center' },
  textColumn: { flex: 1, marginHorizontal: px2dp(20) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: '#FFF' },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), color: 'rgba(255,255,255,0.85)' },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: 'rgba(255,255,255,0.3)' },
});
