import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, Text, toListReply, Touchable, useServerData } from '@/common';
import { Icon } from '@/ui-kit';

import type { Fleet, FleetGroup } from '../statisticsFilter';

type FleetChooserProps = {
  chosen?: Fleet;
  onChoose: (fleet: Fleet) => unknown;
  /** The id of the group whose fleets are shown. By default it is the first group. */
  opened?: string;
  onOpen: (groupId: string) => unknown;
};

/** Shows the company's fleets by group. The user can select a fleet or a whole group. */
export function FleetChooser({ chosen, onChoose, opened, onOpen }: FleetChooserProps) {
  const answer = useServerData(() => toListReply(api.fleet.getFleetSelect<FleetGroup[] | null>({ carNo: '' })));
  return (
    <View style={styles.columns}>
      <Loaded result={answer}>
        {(groups) => {
          const group = groups.find(({ fleetId }) => fleetId === opened) ?? (groups[0] as FleetGroup | undefined);
          const fleets = group ? [{ fleetId: group.fleetId, name: '全部' }, ...(group.fleetTreeRespons ?? [])] : [];
          return (
            <>
              <View style={styles.groups}>
                {groups.map((other) => (
                  <Touchable
                    key={other.fleetId}
                    accessibilityRole="tab"
                    aria-selected={other === group}
                    onPress={() => onOpen(other.fleetId)}
                    style={[styles.group, other === group && styles.marked]}
                  >
                    <Text numberOfLines={1} style={[styles.text, other === group && styles.active]}>
                      {other.name}
                    </Text>
                  </Touchable>
                ))}
              </View>
              <View style={styles.fleets}>
                {fleets.map((fleet) => {
                  const isChosen = fleet.fleetId === chosen?.fleetId;
                  return (
                    <Touchable
                      key={fleet.fleetId}
                      accessibilityRole="radio"
                      aria-checked={isChosen}
                      onPress={() => onChoose(fleet)}
                      style={styles.fleet}
                    >
                      <Text numberOfLines={1} style={[styles.text, styles.wide, isChosen && styles.active]}>
                        {fleet.name}
                      </Text>
                      {isChosen ? <Icon name="base-icon-check" size={32} color={Colors.primary4} /> : null}
                    </Touchable>
                  );
                })}
              </View>
            </>
          );
        }}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { minHeight: px2dp(560), flexDirection: 'row' },
  groups: { width: px2dp(240), backgroundColor: Colors.fill4 },
  group: { height: px2dp(92), justifyContent: 'center', paddingHorizontal: px2dp(24) },
  marked: { borderLeftWidth: px2dp(6), borderLeftColor: Colors.primary4, backgroundColor: Colors.fill1 },
  fleets: { flex: 1, paddingHorizontal: px2dp(28) },
  fleet: { height: px2dp(92), flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  active: { color: Colors.primary4 },
});
