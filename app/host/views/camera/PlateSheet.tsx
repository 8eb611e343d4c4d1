import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from '../../dialogs/Label';

type PlateSheetProps = { plates: string[]; chosen: string; onChoose: (plate: string) => void; onClose: () => void };

/** Lets the driver choose the vehicle that the next photos belong to. */
export const PlateSheet = ({ plates, chosen, onChoose, onClose }: PlateSheetProps) => (
  <View style={styles.cover}>
    <Pressable style={styles.ground} onPress={onClose} accessibilityLabel="关闭" />
    <View style={styles.sheet}>
      <Label style={styles.title}>选择车牌</Label>
      <ScrollView style={styles.list}>
        {plates.map((plate) => (
          <Pressable key={plate} style={styles.row} onPress={() => onChoose(plate)}>
            <Label style={plate === chosen && styles.chosen}>{plate}</Label>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(17, 17, 17, 0.5)' },
  sheet: { maxHeight: '60%', borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: Colors.fill1 },
  title: { padding: 16, textAlign: 'center', fontWeight: '600' },
  list: { flexGrow: 0 },
  row: { alignItems: 'center', padding: 15, borderTopWidth: 1, borderTopColor: Colors.border1 },
  chosen: { color: Colors.primary4, fontWeight: '600' },
});
