/*
 * Opens modals, popups and a time picker from a group of buttons. One string in state names the
 * visible layer, and a modal or popup is visible while its own name equals that string, so at most
 * one of them is open at a time. The time picker stands apart: it is set up and shown by calls on
 * the shared `Picker` object and leaves the state alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, Picker, QVModal, QVPopup, Text } from '@/common';

const showTimePicker = () => {
  // Pads to two digits: 8 becomes '08' and 23 stays '23'. The preset '08' and '30' must have the
  // same form to match entries of the two columns.
  const formatTwoDigits = (value: number) => String(value).padStart(2, '0');
  Picker.init({
    pickerTitleText: '选择时间',
    pickerData: [
      Array.from({ length: 24 }, (_, i) => formatTwoDigits(i)),
      Array.from({ length: 60 }, (_, i) => formatTwoDigits(i)),
    ],
    selectedValue: ['08', '30'],
    pickerConfirmBtnColor: [2, 100, 244, 1],
    pickerCancelBtnColor: [102, 101, 100, 1],
  });
  // The columns and the preset have to be in place before the picker appears, so this comes after
  // `init`.
  Picker.show();
};

/** Overlays that slide in. */
export default function Layers() {
  // An empty string means that no layer is open, as it equals none of the six names.
  const [visibleLayer, setVisibleLayer] = useState('');
  const hideLayer = () => setVisibleLayer('');
  const renderContent = (text: string) => (
    <View style={styles.content}>
      <Text>{text}</Text>
    </View>
  );
  return (
    <View style={styles.page}>
      {['view', 'modal', 'left', 'right', 'top', 'bottom'].map((name) => (
        <Button.Submit key={name} text={name} onClick={() => setVisibleLayer(name)} />
      ))}
      <Button.Submit text="Picker" onClick={showTimePicker} />
      <QVModal visible={visibleLayer === 'view'} onChange={hideLayer}>
        {renderContent('QVModal view')}
      </QVModal>
      <QVModal type="modal" visible={visibleLayer === 'modal'} onChange={hideLayer}>
        {renderContent('QVModal modal')}
      </QVModal>
      {['left', 'right', 'top', 'bottom'].map((mode) => (
        <QVPopup key={mode} mode={mode} visible={visibleLayer === mode} onChange={hideLayer}>
          {renderContent(`QVPopup ${mode}`)}
        </QVPopup>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', gap: 12, padding: 12 },
  content: { minWidth: 200, minHeight: 160, padding: 24, backgroundColor: '#fff' },
});
