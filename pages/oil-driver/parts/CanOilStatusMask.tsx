import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInterval, withoutErrorTip } from '@/app/navigation';
import { getPlatformTime } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { RefuelPermission } from '../apiTypes';

/** The platform sends times in China's time zone without naming the zone, but the phone may be set to another one. */
const parsePlatformTime = (time = '') => Date.parse(`${time.replace(' ', 'T')}+08:00`) || dayjs(time).valueOf();

/** The hours may exceed 24: a wait of 26 hours must not look like two hours. */
export function formatRemainingTime(milliseconds: number) {
  const totalSeconds = Math.max(0, Math.ceil(milliseconds / 1000));
  const timeParts = [Math.floor(totalSeconds / 3600), Math.floor(totalSeconds / 60) % 60, totalSeconds % 60];
  const [hours, minutes, seconds] = timeParts.map((part) => String(part).padStart(2, '0'));
  return `${hours}时${minutes}分${seconds}秒`;
}

type CanOilStatusMaskProps = { canOilStatus: RefuelPermission; queryCanOilStatus: () => Promise<unknown> };

/**
 * Covers the pay code while the driver may not refuel. When the wait is over, keeps asking the platform until it allows
 * refuelling.
 */
export function CanOilStatusMask({ canOilStatus, queryCanOilStatus }: CanOilStatusMaskProps) {
  const { canOilTime, resultMsg } = canOilStatus;
  const [now, setNow] = useState(getPlatformTime);
  const latestCheckRef = useRef({ isPending: false, sentAt: Date.now() });
  const remainingMs = parsePlatformTime(canOilTime) - now;

  useInterval(
    async () => {
      setNow(getPlatformTime());
      // Ask at least once a minute, because the phone's clock may be slow.
      const isCheckDue = remainingMs <= 0 || Math.abs(Date.now() - latestCheckRef.current.sentAt) > 60_000;
      if (!isCheckDue || latestCheckRef.current.isPending) return;
      latestCheckRef.current = { isPending: true, sentAt: Date.now() };
      // Don't check the network before that: some browsers always report that they are offline.
      await withoutErrorTip(queryCanOilStatus);
      latestCheckRef.current.isPending = false;
    },
    canOilTime ? 1000 : null,
  );

  return (
    <View style={styles.mask}>
      <Picture name={canOilTime ? 'iconWaitingYellowLight' : 'iconFailure'} size={px2dp(120)} />
      {canOilTime ? (
        <Text style={styles.title}>
          请在 <Text style={styles.time}>{formatRemainingTime(remainingMs)}</Text> 后尝试
        </Text>
      ) : (
        <Text style={styles.title}>本月加油已达上限</Text>
      )}
      <Text style={styles.text}>{canOilTime ? resultMsg : '请下月再尝试加油'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.96)',
  },
  title: { marginTop: px2dp(24), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6, textAlign: 'center' },
  time: { color: Colors.danger4 },
  text: { marginTop: px2dp(12), fontSize: px2dp(26), color: Colors.text3, textAlign: 'center' },
});
