/*
 * Shows the plates in a scrollable sheet with the selected one highlighted, and reports the
 * pressed plate through `onClose`.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from '../../dialogs/Label';
import { Sheet } from '../../dialogs/Sheet';

/**
 * `onClose` without a plate means that the sheet was dismissed and nothing was chosen. Plates
 * serve as React keys, so they must be unique.
 */
type PlateSheetProps = { plates: string[]; selectedPlate: string; onClose(plate?: string): void };

/** Lets the driver choose the vehicle that the next photos belong to. */
export const PlateSheet = ({ plates, selectedPlate, onClose }: PlateSheetProps) => (
  <Sheet onDismiss={() => onClose()}>
    <Label style={styles.title}>选择车牌</Label>
    <ScrollView style={styles.list}>
      {plates.map((plate) => (
        <Pressable key={plate} style={styles.row} onPress={() => onClose(plate)}>
          <Label style={plate === selectedPlate && styles.selectedPlate}>{plate}</Label>
        </Pressable>
      ))}
    </ScrollView>
  </Sheet>
);

/**
 * With `flexGrow: 0` a short list takes only the height of its rows; a longer one scrolls from 400
 * on.
 */
const styles = StyleSheet.create({
  title: { padding: 16, textAlign: 'center', fontWeight: '600' },
  list: { maxHeight: 400, flexGrow: 0 },
  row: { alignItems: 'center', padding: 15, borderTopWidth: 1, borderTopColor: Colors.border1 },
  selectedPlate: { color: Colors.primary4, fontWeight: '600' },
});
