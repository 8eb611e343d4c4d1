/*
 * Collects a vehicle type and either a plate number or a VIN, then hands them to
 * InsuranceApplyForm as route parameters. The selected tab decides which of the two inputs is
 * shown, which one the submit button requires and which one is passed on. Both inputs are kept in
 * this component's state, so switching tabs doesn't lose what was entered on the other one. The
 * name and phone number come from the user store and can't be edited here.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { InputCell, SelectCell } from '@/business/insurance';
import {
  addToPlate,
  BottomSubmitBar,
  deleteLastCharacter,
  QVVehicleKeyBord,
  SectionCard,
  showOptionPicker,
  Text,
  Touchable,
} from '@/common';

import { type DictionaryEntry, type PlateStatus, validateVin } from './application';

/**
 * The type serves as the React key, as the value of plateStatus and as the haveCarNo parameter of
 * the next page, so the numbers must stay distinct.
 */
const plateStatuses: { tab: string; type: PlateStatus }[] = [
  { tab: '有号牌', type: 1 },
  { tab: '新车', type: 2 },
];

/** The first step of an application: the user enters the plate number of a vehicle, or the VIN of a new car. */
export const InsuranceApply = observer(function InsuranceApply() {
  const { userBaseInfo } = useStore().userStore;
  const [plateStatus, setPlateStatus] = useState<PlateStatus>(1);
  const [carType, setCarType] = useState<DictionaryEntry>();
  // The plate keyboard changes this through updater functions, so that keys pressed in quick
  // succession each build on the latest plate.
  const [carNo, setCarNo] = useState('');
  const [vehicleNo, setVehicleNo] = useState('');
  const [isKeyboardVisible, setIsKeyboardVisible] = useState(false);

  // Requests the types on each tap. If that fails, the message is shown and an earlier choice
  // remains, because setCarType is only handed to the picker.
  async function selectCarType() {
    const reply = await requireData(api.common.getDictByClassName('CarTypeEnum'));
    if (!reply.success) return tip(reply.msg);
    showOptionPicker('选择车辆类型', reply.data, carType?.name, setCarType);
  }
  function openForm() {
    // The button is already disabled without a vehicle type. The check also tells TypeScript that
    // carType is defined below.
    if (!carType) return;
    if (plateStatus === 1) return goTo('InsuranceApplyForm', { carTypeSelect: carType, carNo, haveCarNo: plateStatus });
    // A result means that the VIN was refused, and its text is shown as it is. The page then stays
    // open with the input intact.
    const error = validateVin(vehicleNo);
    if (error) return tip(error);
    // Leaves out carNo, because a plate typed on the other tab is still in state. Passing it would
    // make InsuranceApplyForm look up that vehicle for a new car.
    goTo('InsuranceApplyForm', { carTypeSelect: carType, vehicleNo, haveCarNo: plateStatus });
  }

  // The button checks the input of the selected tab only: on the tab with type 2, a filled carNo
  // doesn't help while vehicleNo is empty.
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SectionCard>
          <View accessibilityRole="tablist" style={styles.tabs}>
            {plateStatuses.map(({ tab, type }) => (
              <Touchable
                key={type}
                accessibilityRole="tab"
                aria-selected={type === plateStatus}
                onPress={() => setPlateStatus(type)}
                style={[styles.tab, type === plateStatus && styles.selectedTab]}
              >
                <Text style={[styles.tabTitle, type === plateStatus && styles.selectedTabText]}>{tab}</Text>
                <Text style={[styles.tabText, type === plateStatus && styles.selectedTabText]}>车险报价</Text>
              </Touchable>
            ))}
          </View>
          <SelectCell label="申请人" value={userBaseInfo.name} />
          <SelectCell label="联系电话" value={userBaseInfo.mobile} bottomLine={false} />
        </SectionCard>
        <SectionCard title="车辆信息">
          <SelectCell label="车辆类型" value={carType?.name} onSelect={selectCarType} />
          {plateStatus === 1 ? (
            <SelectCell
              label="车牌号"
              value={carNo}
              placeholder="请输入"
              onSelect={() => setIsKeyboardVisible(true)}
              bottomLine={false}
            />
          ) : (
            <InputCell label="车架号" value={vehicleNo} onChangeText={setVehicleNo} bottomLine={false} />
          )}
        </SectionCard>
      </ScrollView>
      <BottomSubmitBar
        title="下一步"
        disabled={!carType || !(plateStatus === 1 ? carNo : vehicleNo)}
        onSubmit={openForm}
      />
      <QVVehicleKeyBord
        isVisible={isKeyboardVisible}
        onKeyDown={(key) => setCarNo((plate) => addToPlate(plate, key))}
        onKeyDelete={() => setCarNo(deleteLastCharacter)}
        onClose={() => setIsKeyboardVisible(false)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
  tabs: { flexDirection: 'row' },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingTop: px2dp(8),
    paddingBottom: px2dp(20),
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: Colors.primary4 },
  tabTitle: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: '600', color: Colors.text6 },
  tabText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  selectedTabText: { color: Colors.primary4 },
});
