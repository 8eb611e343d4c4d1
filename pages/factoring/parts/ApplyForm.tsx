import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, runCancellable, tip, useBusResult, withPageLock } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { useCertificatePhotos } from '@/business/certificates';
import { DocumentCard } from '@/business/insurance';
import { BottomSubmitBar, SectionCard, useFormRecord } from '@/common';

import type { Application, ApplyParams, PaperKey, PartyKey } from '../application';
import { isCompany, isPerson, isReady, ofItsKind, soughtNo, withParty } from '../draft';
import { cards, directoryOf, exampleOf, noPapers } from '../papers';

import { PartyFields } from './PartyFields';
import { VehicleFields } from './VehicleFields';

const roles: [PartyKey, string][] = [
  ['owner', '所有人'],
  ['insured', '被保险人'],
  ['holder', '投保人'],
];
type Read = { vin?: string; engineNo?: string; useCharacter?: string; vehicleNo?: string; plateNumber?: string };

/**
 * The form for the vehicle, the parties and the documents. If the platform knows the vehicle, most of the form is
 * filled in automatically.
 */
export function ApplyForm({ start, queryParams }: { start: Application; queryParams: ApplyParams }) {
  const [draft, setDraft, newest] = useFormRecord(() => start);
  const choosing = useRef<PartyKey>('owner');
  const { photos, selectImg, picker, replace } = useCertificatePhotos<PaperKey>({
    directory: directoryOf,
    photoSourceOf: (key) => ({ cameraType: key === 'licence' ? 'xsz' : 'default', exempleImg: exampleOf(key) }),
    initialPhotos: start.papers,
    showsRejectionReason: true,
    recognise(key, fileId, isThere) {
      if (key === 'licence' || key === 'conformity')
        void withPageLock(() => runCancellable(() => read(key, fileId, isThere)));
      return undefined;
    },
  });
  /**
   * Fills in what the platform can read from a document. Keeps unreadable photos, because people also check the
   * documents.
   */
  async function read(key: 'licence' | 'conformity', fileId: string, isThere: () => boolean) {
    const { ocrCar, certificate } = api.logisticsInsuranceApi;
    const before = newest();
    const reply = await (key === 'licence' ? ocrCar : certificate)<Read | null>({ fileId, type: 1 });
    if (!isThere()) return;
    if (!reply.success) return tip(reply.msg || 'OCR识别失败!');
    const { vin, vehicleNo = vin, engineNo, useCharacter, plateNumber } = reply.data ?? {};
    // Text that the user has typed in the meantime takes precedence over the text that was read.
    const isTyped = (field: 'vehicleNo' | 'plateNumber') => newest()[field] !== before[field];
    setDraft((previous) => {
      const next = {
        ...previous,
        vehicleNo: (isTyped('vehicleNo') && previous.vehicleNo) || vehicleNo || previous.vehicleNo,
        engineNo: engineNo || previous.engineNo,
        useNature: useCharacter || previous.useNature,
        plateNumber: (isTyped('plateNumber') && previous.plateNumber) || plateNumber || previous.plateNumber,
      };
      // Untick "创建新车辆" (create a new vehicle) if the vehicle's number changes, because the platform may already know a
      // vehicle with the new number.
      return { ...next, isNewVehicle: previous.isNewVehicle && soughtNo(next) === soughtNo(previous) };
    });
  }

  function fill(next: Application) {
    setDraft(() => next);
    replace({ ...noPapers, ...next.papers });
  }

  useBusResult('enterpriseSelectionCallback', ({ enterpriseId, entName = '', license }) => {
    setDraft((previous) => withParty(previous, choosing.current, { enterpriseId, name: entName }));
    // Replace the previous company's business licence.
    if (choosing.current === 'owner') replace({ businessLicence: license ?? '' });
  });
  function chooseCompany(key: PartyKey) {
    choosing.current = key;
    goTo('FactoringEnterpriseChoice');
  }

  const [chosen, setChosen] = useState<Readonly<Record<string, string>>>();
  useBusResult('insuranceChoice', (choice) => {
    setChosen(choice.chosen);
    setDraft((previous) => ({ ...previous, holder: choice.holder }));
  });

  const application = ofItsKind({ ...draft, papers: photos });
  const next = () =>
    goTo('FactoringChoiceInsuranceType', {
      queryParams: { ...queryParams, type: queryParams.type ?? 'add', basicsInfo: application, chosen },
    });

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
          <VehicleFields
            draft={draft}
            onChange={(part) => setDraft((previous) => ({ ...previous, ...part }))}
            onFill={fill}
          />
        </SectionCard>
        {roles.map(([key, role]) => (
          <SectionCard key={key}>
            <PartyFields
              role={role}
              party={draft[key]}
              onChange={(part) => setDraft((previous) => withParty(previous, key, part))}
              chooseCompany={() => chooseCompany(key)}
            />
          </SectionCard>
        ))}
        {cards
          .filter(({ when }) => isShown[when])
          .map(({ when, ...card }) => (
            <DocumentCard key={when} {...card} photos={photos} selectImg={selectImg} />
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
});
