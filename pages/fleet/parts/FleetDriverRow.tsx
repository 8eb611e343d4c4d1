import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardActions, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { FleetDriver } from '../fleet';

import { card } from './card';
import { DriverFace } from './DriverFace';

type Act = (driver: FleetDriver) => unknown;
type FleetDriverRowProps = { detail: FleetDriver; onEnd: Act; onRestore: Act };

/** A driver in the list. Tapping the row opens the driver's details. */
export function FleetDriverRow({ detail, onEnd, onRestore }: FleetDriverRowProps) {
  const { name, mobile, fileId, isDelete } = detail;
  const isAtWork = isDelete === 1;
  return (
    <Touchable
      accessibilityLabel={name}
      onPress={() => goTo('CarManagerDriverDetail', { data: detail })}
      style={[card.box, styles.row]}
    >
      <View style={styles.face}>
        <DriverFace fileId={fileId} size={100} />
        <Picture
          name={isAtWork ? 'iconYunyingGreen' : 'iconStopyunRed'}
          accessibilityLabel={isAtWork ? '运营' : '停运'}
          style={styles.badge}
        />
      </View>
      <View style={styles.facts}>
        <Text style={card.title}>{name}</Text>
        <Text style={styles.mobile}>{mobile}</Text>
      </View>
      {isAtWork ? (
        <CardActions actions={[{ text: '解除运营', variant: 'soft', onClick: () => onEnd(detail) }]} />
      ) : null}
      {isDelete === 2 ? (
        <CardActions actions={[{ text: '恢复运营', variant: 'main', onClick: () => onRestore(detail) }]} />
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  face: { alignItems: 'center' },
  badge: { marginTop: px2dp(-20) },
  facts: { flex: 1, marginLeft: px2dp(24) },
  mobile: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
