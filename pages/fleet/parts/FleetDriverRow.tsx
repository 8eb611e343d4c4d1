/*
 * Renders one driver as a touchable row with picture, status badge, name and phone number.
 * `isDelete` decides both the badge and the button: 1 means in service, 2 offers a return to
 * service. The row changes nothing itself; it hands the whole driver to a handler from its parent,
 * or to the details page.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardActions, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { FleetDriver } from '../fleet';

import { cardStyles } from './cardStyles';
import { DriverAvatar } from './DriverAvatar';

type DriverHandler = (driver: FleetDriver) => unknown;
type FleetDriverRowProps = { detail: FleetDriver; onTakeOutOfService: DriverHandler; onReturnToService: DriverHandler };

/** A driver in the list. Tapping the row opens the driver's details. */
export function FleetDriverRow({ detail, onTakeOutOfService, onReturnToService }: FleetDriverRowProps) {
  const { name, mobile, fileId, isDelete } = detail;
  // A value other than 1 gets the red 停运 badge, but the button to return needs exactly 2. With
  // `isDelete` undefined, the row has a red badge and no button.
  const isInService = isDelete === 1;
  return (
    <Touchable
      accessibilityLabel={name}
      onPress={() => goTo('CarManagerDriverDetail', { data: detail })}
      style={[cardStyles.box, styles.row]}
    >
      <View style={styles.face}>
        <DriverAvatar fileId={fileId} size={100} />
        <Picture
          name={isInService ? 'iconYunyingGreen' : 'iconStopyunRed'}
          accessibilityLabel={isInService ? '运营' : '停运'}
          style={styles.badge}
        />
      </View>
      <View style={styles.details}>
        <Text style={cardStyles.title}>{name}</Text>
        <Text style={styles.mobile}>{mobile}</Text>
      </View>
      {isInService ? (
        <CardActions actions={[{ text: '解除运营', variant: 'soft', onClick: () => onTakeOutOfService(detail) }]} />
      ) : null}
      {isDelete === 2 ? (
        <CardActions actions={[{ text: '恢复运营', variant: 'main', onClick: () => onReturnToService(detail) }]} />
      ) : null}
    </Touchable>
  );
}

/**
 * The negative top margin of the badge pulls it 20 design pixels up over the picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  face: { alignItems: 'center' },
  badge: { marginTop: px2dp(-20) },
  details: { flex: 1, marginLeft: px2dp(24) },
  mobile: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
