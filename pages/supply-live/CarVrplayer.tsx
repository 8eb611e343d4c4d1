import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, LightContentStatusBar, QVHeader, Text } from '@/common';
import { Picture } from '@/images';

const cameraCount = 6;

/** Shows a vehicle's cameras. There is no video player yet, so all pictures are blank. */
export const CarVrplayer = ({ route: { params } }: ScreenProps<'CarVrplayer'>) => (
  <View style={styles.page}>
    <LightContentStatusBar />
    <EdgeToEdge style={styles.background} />
    <QVHeader
      title={`${params.carNo ?? ''} 视频监控`}
      titleStyle={styles.whiteText}
      renderLeft={() => <BackImageOn icon="white" />}
      style={styles.head}
    />
    <View style={styles.row}>
      <Picture name="iconPlayGray" />
      <Text style={styles.text}>一号机位</Text>
    </View>
    <View style={styles.row}>
      <Text style={styles.note}>设备类型：DVR2</Text>
      <Text style={styles.note}>设备ID：1000000001</Text>
    </View>
    <View style={styles.mainPicture} />
    <Text style={[styles.text, styles.title]}>所有机位</Text>
    <View style={styles.grid}>
      {Array.from({ length: cameraCount }, (_, index) => (
        <View key={index} style={styles.tile}>
          <Picture name="iconVideoGray" size={px2dp(56)} />
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: '#000' },
  head: { backgroundColor: '#000', borderBottomWidth: 0 },
  whiteText: { color: '#FFF' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), padding: px2dp(24) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#FFF' },
  note: { fontSize: px2dp(26), color: '#999' },
  mainPicture: { height: px2dp(422), backgroundColor: '#1A1A1A' },
  title: { padding: px2dp(24) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12), paddingHorizontal: px2dp(24) },
  tile: {
    width: '31.5%',
    height: px2dp(150),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(8),
    backgroundColor: '#1A1A1A',
  },
});
