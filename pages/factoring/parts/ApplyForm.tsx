/*
 * Collects an application in one draft and passes it to the page where insurance types are chosen.
 * Photos are kept apart from the draft by `useCertificatePhotos` and are merged into it on each
 * render. The draft changes through typing, through text read from documents, and through results
 * that other pages send over the bus. Nothing is submitted here: the button only opens the next
 * page, whose selection comes back and is kept for the next visit.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, runCancellable, tip, useBusResult, withPageLock } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { useCertificatePhotos } from '@/business/certificates';
import { DocumentCard } from '@/business/insurance';
import { BottomSubmitBar, SectionCard, useFormRecord } from '@/common';

import type { Application, ApplyParams, DocumentKey, PartyKey } from '../application';
import { documentGroups, emptyFileIds, exampleOf, uploadPathOf } from '../documents';
import {
  isApplicationComplete,
  isCompany,
  isPerson,
  lookupNumberOf,
  normalizeApplication,
  withPartyChanges,
} from '../draft';

import { PartyFields } from './PartyFields';
import { VehicleFields } from './VehicleFields';

/**
 * The order of the party sections on the page. The keys are also the draft's field names.
 */
const roles: [PartyKey, string][] = [
  ['owner', '所有人'],
  ['insured', '被保险人'],
  ['holder', '投保人'],
];

/**
 * The form for the vehicle, the parties and the documents. If the platform knows the vehicle, most of the form is
 * filled in automatically.
 */
export function ApplyForm({
  initialApplication,
  queryParams,
}: {
  initialApplication: Application;
  queryParams: ApplyParams;
}) {
  const [draft, setDraft, getLatestDraft] = useFormRecord(() => initialApplication);
  // The party for which a company is being chosen. The bus result is handled without a party key,
  // so this ref has to remember it. Nothing on screen depends on it, so it needs no render.
  const editedPartyKeyRef = useRef<PartyKey>('owner');
  const { photos, selectImg, picker, changePhotos } = useCertificatePhotos<DocumentKey>({
    uploadPath: uploadPathOf,
    photoSourceOf: (key) => ({ cameraType: key === 'licence' ? 'xsz' : 'default', exempleImg: exampleOf(key) }),
    initialPhotos: initialApplication.documentFileIds,
    showsUploadRefusalReason: true,
    // Only the main page of the licence and the certificate of conformity are read. The reading is
    // started without being awaited, and the page is locked while it runs.
    recognise(key, fileId, isPhotoCurrent) {
      if (key === 'licence' || key === 'conformity')
        void withPageLock(() => runCancellable(() => fillInFromDocument(key, fileId, isPhotoCurrent)));
      return undefined;
    },
  });
  /**
   * Fills in what the platform can read from a document. Keeps unreadable photos, because people also check the
   * documents.
   */
  async function fillInFromDocument(key: 'licence' | 'conformity', fileId: string, isPhotoCurrent: () => boolean) {
    const { ocrCar, certificate } = api.logisticsInsuranceApi;
    // Must be taken before the request, because `wasEdited` compares the latest draft with it to
    // detect typing during the wait.
    const draftBeforeReading = getLatestDraft();
    const reply = await (key === 'licence' ? ocrCar : certificate)({ fileId, type: 1 });
    // If the photo was replaced during the wait, the reply belongs to the old one. Both its data
    // and its error message are then dropped.
    if (!isPhotoCurrent()) return;
    if (!reply.success) return tip(reply.msg || 'OCR识别失败!');
    // If the reply has no `vehicleNo`, the `vin` takes its place.
    const { vin, vehicleNo = vin, engineNo, useCharacter, plateNumber } = reply.data ?? {};
    // Text that the user has typed in the meantime takes precedence over the text that was read.
    const wasEdited = (field: 'vehicleNo' | 'plateNumber') => getLatestDraft()[field] !== draftBeforeReading[field];
    // For example, if the plate number was "A", the user typed "B" during the wait and "C" was
    // read, "B" stays. If the user cleared the field instead, "C" is filled in. Without typing,
    // "C" replaces "A", and an empty result keeps "A". Engine number and use have no such check:
    // any text that was read replaces them.
    setDraft((previous) => {
      const updatedDraft = {
        ...previous,
        vehicleNo: (wasEdited('vehicleNo') && previous.vehicleNo) || vehicleNo || previous.vehicleNo,
        engineNo: engineNo || previous.engineNo,
        useNature: useCharacter || previous.useNature,
        plateNumber: (wasEdited('plateNumber') && previous.plateNumber) || plateNumber || previous.plateNumber,
      };
      // Untick "创建新车辆" (create a new vehicle) if the vehicle's number changes, because the platform may already know a
      // vehicle with the new number.
      return {
        ...updatedDraft,
        createsVehicle: previous.createsVehicle && lookupNumberOf(updatedDraft) === lookupNumberOf(previous),
      };
    });
  }

  function fillForm(newDraft: Application) {
    setDraft(() => newDraft);
    // `changePhotos` also accepts single documents, as in the company callback, so the empty ids
    // come first to clear photos that the new draft doesn't have.
    changePhotos({ ...emptyFileIds, ...newDraft.documentFileIds });
  }

  useBusResult('enterpriseSelectionCallback', ({ enterpriseId, entName = '', license }) => {
    setDraft((previous) => withPartyChanges(previous, editedPartyKeyRef.current, { enterpriseId, name: entName }));
    // Replace the previous company's business licence.
    if (editedPartyKeyRef.current === 'owner') changePhotos({ businessLicence: license ?? '' });
  });
  // The key is stored before the page opens, so that the result reaches the right party.
  function selectCompany(key: PartyKey) {
    editedPartyKeyRef.current = key;
    goTo('FactoringEnterpriseChoice');
  }

  // Undefined until a selection has come back from the insurance type page.
  const [selectedAmounts, setSelectedAmounts] = useState<Readonly<Record<string, string>>>();
  // The holder can change on that page too, so it is copied back into the draft along with the
  // amounts.
  useBusResult('insuranceChoice', (selection) => {
    setSelectedAmounts(selection.selectedAmounts);
    setDraft((previous) => ({ ...previous, holder: selection.holder }));
  });

  // The submit button's check and the next page both use this normalized version, while the fields
  // keep showing the raw draft.
  const application = normalizeApplication({ ...draft, documentFileIds: photos });
  // The page's own parameters come first, so the current application and amounts override any of
  // the same name. Without a `type`, the mode is `add`.
  const openTypeSelection = () =>
    goTo('FactoringChoiceInsuranceType', {
      queryParams: {
        ...queryParams,
        type: queryParams.type ?? 'add',
        basicsInfo: application,
        selectedAmounts,
      },
    });

  // The keys match `requiredFor` of the document groups. One pair depends on the kind of vehicle,
  // the other on the owner alone, so the insured party and the holder never call for documents.
  const groupVisibility = {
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
            onChange={(changes) => setDraft((previous) => ({ ...previous, ...changes }))}
            onFill={fillForm}
          />
        </SectionCard>
        {roles.map(([key, role]) => (
          <SectionCard key={key}>
            <PartyFields
              role={role}
              party={draft[key]}
              onChange={(changes) => setDraft((previous) => withPartyChanges(previous, key, changes))}
              onSelectCompany={() => selectCompany(key)}
            />
          </SectionCard>
        ))}
        {documentGroups
          .filter(({ requiredFor }) => groupVisibility[requiredFor])
          .map(({ requiredFor, ...cardProps }) => (
            <DocumentCard key={requiredFor} {...cardProps} photos={photos} selectImg={selectImg} />
          ))}
      </ScrollView>
      <BottomSubmitBar title="选择险种" disabled={!isApplicationComplete(application)} onSubmit={openTypeSelection} />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
});
