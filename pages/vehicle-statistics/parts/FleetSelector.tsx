/*
 * Shows two columns: the groups on the left and the fleets of the active group on the right. The
 * groups are loaded here, but both choices belong to the parent, which receives them through
 * `onGroupChange` and `onSelect` and passes them back as properties. Changing the group does not
 * change the selected fleet, so no fleet is marked while another group than that of the selection
 * is open.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { listFrom, Loaded, Text, Touchable, useServerData } from '@/common';
import { Icon } from '@/ui-kit';

import type { Fleet, FleetGroup } from '../apiTypes';

type FleetSelectorProps = {
  /**
   * Only its `fleetId` is compared, so the object may come from an earlier load.
   */
  selectedFleet?: Fleet;
  /**
   * For a whole group, it receives the group's own id with the name "全部", not the name of the
   * group.
   */
  onSelect: (fleet: Fleet) => unknown;
  /** The id of the group whose fleets are shown. By default it is the first group. */
  activeGroupId?: string;
  onGroupChange: (groupId: string) => unknown;
};

/** Shows the company's fleets by group. The user can select a fleet or a whole group. */
export function FleetSelector({ selectedFleet, onSelect, activeGroupId, onGroupChange }: FleetSelectorProps) {
  const result = useServerData(listFrom(api.fleet.getFleetSelect), { carNo: '' });
  return (
    <View style={styles.columns}>
      <Loaded result={result}>
        {(groups) => {
          // Falls back to the first group if no id is given or if none of the loaded groups has
          // it. The cast adds undefined to the type, because `groups` can be empty, and then both
          // columns stay empty.
          const activeGroup =
            groups.find(({ fleetId }) => fleetId === activeGroupId) ?? (groups[0] as FleetGroup | undefined);
          // The group itself comes first, as the entry for all its fleets. A group "G1" with the
          // fleets "F1" and "F2" gives the ids G1, F1, F2; if its list of fleets is null, only G1
          // remains.
          const fleets = activeGroup
            ? [{ fleetId: activeGroup.fleetId, name: '全部' }, ...(activeGroup.fleetTreeRespons ?? [])]
            : [];
          return (
            <>
              <View style={styles.groups}>
                {groups.map((fleetGroup) => (
                  <Touchable
                    key={fleetGroup.fleetId}
                    accessibilityRole="tab"
                    aria-selected={fleetGroup === activeGroup}
                    onPress={() => onGroupChange(fleetGroup.fleetId)}
                    style={[styles.group, fleetGroup === activeGroup && styles.activeGroup]}
                  >
                    <Text numberOfLines={1} style={[styles.text, fleetGroup === activeGroup && styles.activeText]}>
                      {fleetGroup.name}
                    </Text>
                  </Touchable>
                ))}
              </View>
              <View style={styles.fleets}>
                {fleets.map((fleet) => {
                  // Compares ids, because the entry "全部" is a new object on each render. The
                  // groups above can be compared as objects, since `activeGroup` is taken from the
                  // same array.
                  const isSelected = fleet.fleetId === selectedFleet?.fleetId;
                  return (
                    <Touchable
                      key={fleet.fleetId}
                      accessibilityRole="radio"
                      aria-checked={isSelected}
                      onPress={() => onSelect(fleet)}
                      style={styles.fleet}
                    >
                      <Text numberOfLines={1} style={[styles.text, styles.fill, isSelected && styles.activeText]}>
                        {fleet.name}
                      </Text>
                      {isSelected ? <Icon name="base-icon-check" size={32} color={Colors.primary4} /> : null}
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
  activeGroup: { borderLeftWidth: px2dp(6), borderLeftColor: Colors.primary4, backgroundColor: Colors.fill1 },
  fleets: { flex: 1, paddingHorizontal: px2dp(28) },
  fleet: { height: px2dp(92), flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  activeText: { color: Colors.primary4 },
});
