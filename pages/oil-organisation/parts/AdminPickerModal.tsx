/*
 * Shows a bottom sheet with a searchable list of people and a mark beside the selected one.
 * Tapping a row changes only the sheet's own selection; the confirm button hands it to the caller
 * and then hides the sheet. Closing the sheet in another way leaves the caller's choice as it was.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import type { Person } from '@/business/oil';
import { BottomSheet, Text } from '@/common';
import { useSheetState } from '@/common/layers/useSheetState';
import { SelectList } from '@/common/picking/SelectList';
import { HighlightedText } from '@/common/text/HighlightedText';
import { Picture } from '@/images';

type AdminPickerModalProps = {
  visible: boolean;
  /**
   * The caller owns the visibility, and the sheet only ever passes false to ask to be hidden.
   */
  setShowBind: (isShown: boolean) => void;
  /** Called with undefined if nobody was selected. */
  setDriver: (person?: Person) => void;
};

/** Lets the user select an organisation's administrator, searching by name or mobile number. */
export function AdminPickerModal({ visible, setShowBind, setDriver }: AdminPickerModalProps) {
  const [selectedPerson, setSelectedPerson] = useSheetState<Person | undefined>(visible, undefined);
  const close = () => setShowBind(false);
  function confirm() {
    // Runs even without a selection, so confirming an empty sheet passes undefined to the caller.
    setDriver(selectedPerson);
    close();
  }
  // Rows are matched by userId rather than by object, so the mark survives when a new search
  // returns the same person as a new object.
  return (
    <BottomSheet visible={visible} onClose={close} title="选择" confirmButton={{ onClick: confirm }} height="80%">
      <SelectList
        placeholder="输入名称或者手机号"
        {...lists.fuel.queryNotRealUserList}
        keyProps="userId"
        paramsOf={(nameOrMobile) => ({ nameOrMobile })}
        renderRow={({ userId, userName = '', mobile }, _, search) => (
          <View style={styles.row}>
            <Picture name={userId === selectedPerson?.userId ? 'checked' : 'check'} size={px2dp(36)} />
            <Text numberOfLines={1} style={styles.name}>
              <HighlightedText text={userName} search={search} />
              <Text style={styles.mobile}>{` (${mobile ?? ''})`}</Text>
            </Text>
          </View>
        )}
        onSelect={setSelectedPerson}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text6 },
  mobile: { color: Colors.text3 },
});
