import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, Picker, QVModal, QVPopup, Text } from '@/common';

const chooseTime = () => {
  const two = (value: number) => String(value).padStart(2, '0');
  Picker.init({
    pickerTitleText: '选择时间',
    pickerData: [Array.from({ length: 24 }, (_, i) => two(i)), Array.from({ length: 60 }, (_, i) => two(i))],
    selectedValue: ['08', '30'],
    pickerConfirmBtnColor: [2, 100, 244, 1],
    pickerCancelBtnColor: [102, 101, 100, 1],
  });
  Picker.show();
};

/** Overlays that slide in. */
export default function Layers() {
  const [shown, setShown] = useState('');
  const hide = () => setShown('');
  const sheet = (text: string) => (
    <View style={styles.sheet}>
      <Text>{text}</Text>
    </View>
  );
  return (
    <View style={styles.page}>
      {['view', 'modal', 'left', 'right', 'top', 'bottom'].map((name) => (
        <Button.Submit key={name} text={name} onClick={() => setShown(name)} />
      ))}
      <Button.Submit text="Picker" onClick={chooseTime} />
      <QVModal visible={shown === 'view'} onChange={hide}>
        {sheet('QVModal view')}
      </QVModal>
      <QVModal type="modal" visible={shown === 'modal'} onChange={hide}>
        {sheet('QVModal modal')}
      </QVModal>
      {['left', 'right', 'top', 'bottom'].map((mode) => (
        <QVPopup key={mode} mode={mode} visible={shown === mode} onChange={hide}>
          {sheet(`QVPopup ${mode}`)}
        </QVPopup>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', gap: 12, padding: 12 },
  sheet: { minWidth: 200, minHeight: 160, padding: 24, backgroundColor: '#fff' },
});
