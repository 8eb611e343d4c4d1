/*
 * Opens the shared sheets, the plate keyboard and the app's messages from one set of buttons.
 * State holds the name of the open sheet, which is also the label of its button, so opening one
 * hides any other. Choices made in the sheets and keys pressed on the plate keyboard end up in one
 * string that is shown below the buttons. The messages do not use this state and call the
 * navigation helpers directly.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showBigMessageBox, showMessageBox, showProgress, tip } from '@/app/navigation';
import {
  ActionSheet,
  addToPlate,
  Button,
  deleteLastCharacter,
  InfoSheet,
  OptionSheet,
  QVVehicleKeyBord,
  SelectSheet,
  Text,
} from '@/common';

const vehicleTypes = ['高栏', '平板', '厢式', '自卸'];
/**
 * The name serves as both text and key, which works because the vehicle types are unique. It is
 * also why the sheet can take the plain name 平板 as its `selectedKey`.
 */
const optionProps = { options: vehicleTypes, textOf: (name: string) => name, keyOf: (name: string) => name };
/**
 * The ids are the positions as strings: '0', '1' and '2'.
 */
const drivers = ['李建国', '王敏', '陈志远'].map((name, i) => ({ id: String(i), name }));

/**
 * The keys are the button labels, and `Object.entries` keeps them in this order, so a new entry
 * here adds a button without further changes. The calls are wrapped in functions so that nothing
 * opens before the press.
 */
const messageActions = {
  提示: () => tip('保存成功', 'success'),
  进度: () => showProgress('正在上传中...'),
  对话框: () => showMessageBox({ title: '温馨提示', text: '确定取消该运单吗？取消后不可恢复。', cancelText: '再想想' }),
  大对话框: () => showBigMessageBox({ text: '您还没有加入企业', okText: '加入企业', cancelText: '以后再说' }),
};

/** The sheets that the common widgets open, and the app's toasts and dialogs. */
export default function Sheets() {
  const [visibleSheet, setVisibleSheet] = useState('');
  // The plate keyboard edits whatever text is here. It passes updater functions, so quick key
  // presses build on the latest text and not on that of the last render.
  const [selection, setSelection] = useState('');
  // While `visibleSheet` is '单选', the call for '单选' returns `visible: true` and the calls for
  // other names return false. Closing stores an empty string, which matches no sheet. The plate
  // keyboard calls its prop `isVisible`, so it is wired by hand below.
  const getSheetProps = (name: string) => ({ visible: visibleSheet === name, onClose: () => setVisibleSheet('') });
  return (
    <View style={styles.page}>
      {['操作', '单选', '选择司机', '说明', '车牌'].map((name) => (
        <Button.Submit key={name} text={name} onClick={() => setVisibleSheet(name)} />
      ))}
      {Object.entries(messageActions).map(([name, open]) => (
        <Button.Submit key={name} text={name} onClick={open} />
      ))}
      <Text style={styles.selection}>{selection}</Text>

      <ActionSheet
        {...getSheetProps('操作')}
        actions={vehicleTypes.slice(0, 2).map((text) => ({ text, onClick: () => setSelection(text) }))}
      />
      <OptionSheet
        {...getSheetProps('单选')}
        title="车型"
        {...optionProps}
        selectedKey="平板"
        onSelect={setSelection}
      />
      <SelectSheet
        {...getSheetProps('选择司机')}
        title="选择司机"
        rows={drivers}
        textOf={({ name }) => name}
        placeholder="姓名"
        renderRow={({ name }) => <Text style={styles.driver}>{name}</Text>}
        onSelect={({ name }) => setSelection(name)}
      />
      <InfoSheet
        {...getSheetProps('说明')}
        title="费用说明"
        rows={[
          ['运费', '¥12,800.00'],
          ['服务费', '¥64.00'],
        ]}
      />
      <QVVehicleKeyBord
        isVisible={visibleSheet === '车牌'}
        onClose={() => setVisibleSheet('')}
        onKeyDown={(key) => setSelection((text) => addToPlate(text, key))}
        onKeyDelete={() => setSelection(deleteLastCharacter)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', gap: 12, padding: 12 },
  selection: { width: '100%', fontSize: 16 },
  driver: { padding: 14, fontSize: 15 },
});
