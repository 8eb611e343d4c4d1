/*
 * Shows a driver whose personal data arrives complete in the route parameters, so the card can be
 * drawn at once. Only the plates of the bound vehicles are requested, and their row alone has to
 * deal with loading and failure. The page draws its own header over a background picture, and the
 * button at the bottom leads to the driver's documents by id.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  _,
  BottomSubmitBar,
  LabelRows,
  listFrom,
  QVHeader,
  RetryButton,
  Text,
  Touchable,
  useHeaderInsetStyle,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

import { cardStyles } from './parts/cardStyles';
import { DriverAvatar } from './parts/DriverAvatar';

/** Shows a driver's personal data, phone number and vehicles. */
export function CarManagerDriverDetail({ route }: ScreenProps<'CarManagerDriverDetail'>) {
  const headerInsetStyle = useHeaderInsetStyle();
  const { driverId, name, mobile, fileId, citizenIdNumber } = route.params.data;
  // If this request fails, the rest of the page is unaffected, and only the vehicle row offers a
  // retry.
  const vehiclesResult = useServerData(listFrom(api.fleet.getDriverBindCarList), { driverId });
  // Undefined means that there is no data yet, while an empty list gives an empty string. The row
  // tests this with "??", so a driver without vehicles shows an empty value and not the retry
  // button, which an "or" operator would show after a failure with an empty list. Two vehicles
  // "A1" and "B2" give "A1,B2".
  const plateText = vehiclesResult.data?.map(({ carNo }) => carNo).join(',');
  // Replaces the header's left side with a white arrow. The picture has no text, so the label is
  // what a screen reader announces.
  const backButton = (
    <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={goBack} style={styles.backButton}>
      <Picture name="iconLeftWhite" size={px2dp(40)} />
    </Touchable>
  );
  return (
    <View style={[styles.page, headerInsetStyle]}>
      <Picture name="bgDriverDetail" width="100%" height={px2dp(382)} style={styles.background} />
      <QVHeader title="司机详情" titleStyle={styles.title} renderLeft={() => backButton} style={styles.header} />
      <ScrollView>
        <View style={[cardStyles.box, styles.card]}>
          <DriverAvatar fileId={fileId} size={140} />
          <Text style={styles.name}>{name}</Text>
          {mobile ? (
            <Touchable accessibilityRole="button" onPress={() => _.callPhone(mobile)} style={styles.callButton}>
              <Picture name="iconPhoneBlue" size={px2dp(32)} />
              <Text style={styles.mobile}>{mobile}</Text>
            </Touchable>
          ) : null}
          <LabelRows
            placeholder=""
            rows={[
              ['身份证号', citizenIdNumber],
              ['绑定车辆', plateText ?? (vehiclesResult.failed && <RetryButton onRetry={vehiclesResult.reload} />)],
            ]}
            style={styles.details}
          />
        </View>
      </ScrollView>
      <BottomSubmitBar title="查看证件" onSubmit={() => goTo('CarManagerDocumentsInsurance', { driverId })} />
    </View>
  );
}

/**
 * The background is taken out of the layout and is the first child, so the content that follows is
 * drawn over it. The header has to be transparent and without a border, or it would cover the top
 * of the picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  background: { position: 'absolute', top: 0, left: 0 },
  header: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  title: { fontWeight: 'bold', color: Colors.text1 },
  backButton: { height: '100%', justifyContent: 'center', paddingHorizontal: px2dp(24) },
  card: { alignItems: 'center', marginTop: px2dp(60), paddingVertical: px2dp(40) },
  name: {
    marginTop: px2dp(16),
    fontSize: px2dp(36),
    lineHeight: px2dp(50),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  callButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), paddingVertical: px2dp(8) },
  mobile: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.primary4 },
  details: {
    width: '100%',
    marginTop: px2dp(24),
    paddingTop: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
});
