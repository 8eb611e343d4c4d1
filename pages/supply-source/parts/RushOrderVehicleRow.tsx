/*
 * Draws a single vehicle as a tappable row: a coloured stripe, the plate with its trailer, a line
 * of tags, and at the right end either a checkbox or a status icon. The look comes from the
 * helpers in `vehicles`, which derive status, stripe and tags from the same record. The row keeps
 * no state: `checked` comes in from the parent, and a tap goes back through `onToggle`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Check, QVTag, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { statusOf, stripeColorsOf, tagsOf, type Vehicle } from '../vehicles';

type RushOrderVehicleRowProps = { vehicle: Vehicle; checked: boolean; onToggle: () => void };

/**
 * `Exclude` makes this record cover each status except "free", so a new status in `statusOf` fails
 * to compile until it has an icon here.
 */
const statusIcons: Record<Exclude<ReturnType<typeof statusOf>, 'free'>, PictureName> = {
  refused: 'iconDocumentExceptionRed',
  underway: 'iconTransitingGray',
  outside: 'iconStampOut',
};

/** One of the company's vehicles, and whether it can be signed up for the source. */
export function RushOrderVehicleRow({ vehicle, checked, onToggle }: RushOrderVehicleRowProps) {
  const { carNo, trailerCarNo, carType, resultMessage, checkResult } = vehicle;
  // `statusOf` ignores `checkResult`. A vehicle with only `checkResult: false` is therefore "free"
  // and gets a checkbox, but a disabled one.
  const status = statusOf(vehicle);
  // An "outside" vehicle keeps the normal text colour. For it and for a free vehicle this is
  // `false`, which React Native skips in a style array.
  const greyStyle = (status === 'refused' || status === 'underway') && styles.greyText;
  // The row calls `onToggle` in any status, also when the checkbox is disabled or replaced by an
  // icon, so the parent's handler has to decide whether the vehicle may be selected.
  return (
    <Touchable onPress={onToggle} style={[styles.row, checked && styles.checked]}>
      <LinearGradient colors={stripeColorsOf(vehicle)} style={styles.stripe} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <Picture name="iconTruckYellow" size={px2dp(40)} />
          <Text numberOfLines={1} style={[styles.plate, greyStyle]}>
            {carNo}
            {carType === 3 ? null : (
              <Text
                style={[styles.trailer, greyStyle]}
              >{`\u00a0\u00a0/\u00a0\u00a0挂车: ${trailerCarNo || '--'}`}</Text>
            )}
          </Text>
        </View>
        <View style={styles.tags}>
          {tagsOf(vehicle).map((text) => (
            <QVTag key={text} name={text} type={resultMessage ? 'denger' : 'default'} size="small" />
          ))}
        </View>
      </View>
      {status === 'free' ? (
        <Check checked={checked} disable={checkResult === false} onCheck={onToggle} />
      ) : (
        <Picture name={statusIcons[status]} size={px2dp(80)} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: px2dp(24),
    paddingRight: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  // A vehicle on another waybill has no checkbox, so the background shows that it is selected.
  checked: { backgroundColor: Colors.primary1 },
  stripe: { width: px2dp(8), height: px2dp(36), alignSelf: 'flex-start', marginTop: px2dp(4), borderRadius: px2dp(4) },
  texts: { flex: 1, marginLeft: px2dp(20) },
  title: { flexDirection: 'row', alignItems: 'center' },
  plate: { flex: 1, marginLeft: px2dp(12), fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  trailer: { fontSize: px2dp(26), color: Colors.text4 },
  greyText: { color: Colors.text3 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12), marginTop: px2dp(12) },
});
