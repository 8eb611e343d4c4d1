import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip, useBusResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { HeadTabs, Picker, Text, Touchable, useServerData } from '@/common';
import { useCertificatePhotos } from '@/common/certificates';
import { SectionCard } from '@/common/details/SectionCard';
import { BottomSubmitBar } from '@/common/freight/BottomSubmitBar';
import { InputCell, PaperCard, SelectCell } from '@/common/insurance';

import type { Application, ApplyParams, Coded, PaperKey, PartyKey } from '../application';
import { isCompany, isPerson, isReady, type VehicleRecord, withoutVehicle, withParty, withVehicle } from '../draft';
import { cards, directoryOf, exampleOf, noPapers } from '../papers';
import { useVehicleLookup } from '../useVehicleLookup';

import { PartyFields } from './PartyFields';

const kinds: { tab: string; type: Application['kind'] }[] = [
  { tab: '有号牌', type: 1 },
  { tab: '新车', type: 2 },
];
const roles: [PartyKey, string][] = [
  ['owner', '所有人'],
  ['insured', '被保险人'],
  ['holder', '投保人'],
];
type Read = { vin?: string; engineNo?: string; useCharacter?: string; vehicleNo?: string; plateNumber?: string };

/** Vehicle, parties and papers; a vehicle that the platform knows fills in most of it. */
export function ApplyForm({ start, queryParams }: { start: Application; queryParams: ApplyParams }) {
  const [draft, setDraft] = useState(start);
  const [isTyping, setIsTyping] = useState(false);
  const [isFilled, setIsFilled] = useState(false);
  const choosing = useRef<PartyKey>('owner');
  const { data: carTypes = [], ...carTypeAnswer } = useServerData(() =>
    api.common.getDictByClassName<Required<Coded>[]>('CarTypeEnum'),
  );
  const { found, isUnknown } = useVehicleLookup(draft, isTyping);
  const change = (part: Partial<Application>) => setDraft((now) => ({ ...now, ...part }));

  const { photos, selectImg, picker, replace } = useCertificatePhotos<PaperKey>({
    directory: directoryOf,
    wayOf: (key) => ({ cameraType: key.startsWith('licence') ? 'xsz' : 'default', exempleImg: exampleOf(key) }),
    start: start.papers,
    recognise(key, fileId) {
      if (key === 'licence' || key === 'conformity') void read(key, fileId);
      return undefined;
    },
  });
  /** Takes over what can be read of a paper; an unreadable one stays, since people read it too. */
  async function read(key: 'licence' | 'conformity', fileId: string) {
    const { ocrCar, certificate } = api.logisticsInsuranceApi;
    const reply = await (key === 'licence' ? ocrCar : certificate)<Read | null>({ fileId, type: 1 });
    if (!reply.success) return tip(reply.msg || 'OCR识别失败!');
    const { vin, vehicleNo = vin, engineNo, useCharacter, plateNumber } = reply.data ?? {};
    setDraft((now) => ({
      ...now,
      vehicleNo: vehicleNo || now.vehicleNo,
      engineNo: engineNo || now.engineNo,
      useNature: useCharacter || now.useNature,
      plateNumber: plateNumber || now.plateNumber,
    }));
  }

  function fill(next: Application, isKnown: boolean) {
    setDraft(next);
    replace({ ...noPapers, ...next.papers });
    setIsFilled(isKnown);
    setIsTyping(false);
  }
  /** Without its number a known vehicle and what came with it go too; what the user has typed himself stays. */
  function type(part: Pick<Application, 'plateNumber'> | Pick<Application, 'vehicleNo'>) {
    const isSearched = draft.kind === 1 ? 'plateNumber' in part : 'vehicleNo' in part;
    if (!isSearched) return change(part);
    if (isFilled && !Object.values(part)[0]) return fill(withoutVehicle(draft), false);
    change({ ...part, isNewVehicle: false });
    setIsTyping(true);
  }
  function chooseCarType() {
    if (carTypeAnswer.failed) return void carTypeAnswer.run();
    Picker.init({
      pickerTitleText: '选择车辆类型',
      pickerData: carTypes.map(({ name }) => name),
      selectedValue: draft.carType?.name ? [draft.carType.name] : undefined,
      onPickerConfirm: (_texts, [position]) => change({ carType: carTypes[position] }),
    });
    if (carTypes.length) Picker.show();
    else tip('暂无车辆类型信息');
  }

  useBusResult('enterpriseSelectionCallback', ({ enterpriseId, entName = '', license }) => {
    setDraft((now) => withParty(now, choosing.current, { enterpriseId, name: entName }));
    if (choosing.current === 'owner' && license) replace({ businessLicence: license });
  });
  function chooseCompany(key: PartyKey) {
    choosing.current = key;
    goTo('FactoringEnterpriseChoice');
  }

  const application: Application = { ...draft, papers: photos };
  const next = () =>
    goTo('FactoringChoiceInsuranceType', {
      queryParams: { ...queryParams, type: queryParams.type ?? 'add', basicsInfo: application },
    });

  const create = {
    showBottomChecked: isUnknown || draft.isNewVehicle,
    bottomChecked: draft.isNewVehicle,
    bottomCheckedAction: (isNewVehicle: boolean) => change({ isNewVehicle }),
  };
  const lookup = found.map((vehicle: VehicleRecord) => (
    <Touchable
      key={`${vehicle.plateNumber}${vehicle.vehicleNo}`}
      accessibilityRole="button"
      onPress={() => fill(withVehicle(draft, vehicle), true)}
      style={styles.found}
    >
      <Text style={styles.foundText}>{[vehicle.plateNumber, vehicle.vehicleNo].filter(Boolean).join('  ')}</Text>
      <Text style={styles.take}>带入信息</Text>
    </Touchable>
  ));
  const isShown = {
    1: draft.kind === 1,
    2: draft.kind === 2,
    person: isPerson(draft.owner),
    company: isCompany(draft.owner),
  };
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SectionCard>
          <HeadTabs tabSources={kinds} status={draft.kind} changeStatus={(kind) => change({ kind })} />
          {draft.kind === 1 ? (
            <>
              <InputCell
                label="车牌号"
                value={draft.plateNumber}
                onChangeText={(plateNumber) => type({ plateNumber })}
                {...create}
              />
              {lookup}
            </>
          ) : null}
          <InputCell
            label="车架号"
            value={draft.vehicleNo}
            onChangeText={(vehicleNo) => type({ vehicleNo })}
            {...(draft.kind === 2 && create)}
          />
          {draft.kind === 2 ? lookup : null}
          <SelectCell label="车辆类型" value={draft.carType?.name} onSelect={chooseCarType} bottomLine={false} />
        </SectionCard>
        {cards
          .filter(({ when }) => isShown[when])
          .map(({ when, ...card }) => (
            <PaperCard key={when} {...card} photos={photos} selectImg={selectImg} />
          ))}
        {roles.map(([key, role]) => (
          <SectionCard key={key}>
            <PartyFields
              role={role}
              party={draft[key]}
              onChange={(part) => setDraft((now) => withParty(now, key, part))}
              chooseCompany={() => chooseCompany(key)}
            />
          </SectionCard>
        ))}
      </ScrollView>
      <BottomSubmitBar title="选择险种" disabled={!isReady(application)} onSubmit={next} />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
  found: {
    minHeight: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(20),
    backgroundColor: Colors.primary1,
  },
  foundText: { fontSize: px2dp(28), color: Colors.text6 },
  take: { fontSize: px2dp(26), color: Colors.primary4 },
});
