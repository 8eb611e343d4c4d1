/*
 * Lets a manager correct plates and VINs before moving on to the approval or the rejection page.
 * The loaded vehicle can change while the form is open, so the form keeps the version on screen
 * apart from the latest one and compares them before either button acts. If they differ, the edits
 * are carried over to the new version and the manager has to tap again. Nothing is saved here: the
 * corrections travel to the approval page as a route parameter.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, mergeChanges, useServerData } from '@/common';

import { numbersOf, type SubmittedVehicle, validatePlatesAndVins, withCorrections } from './licences';
import { FooterButtons } from './parts/FooterButtons';
import { LicenceSection } from './parts/LicenceSection';
import { usePhotoViewer } from './parts/usePhotoViewer';

type LicenceFormProps = { id: string; vehicle: SubmittedVehicle };

/**
 * Compares contents, because a reloaded vehicle is a new object even if nothing has changed. An
 * absent trailer licence is written as null, so null and undefined count as equal.
 */
const serializeLicences = ({ carLicense, tcarLicense }: SubmittedVehicle) => JSON.stringify([carLicense, tcarLicense]);

function LicenceForm({ id, vehicle }: LicenceFormProps) {
  /** The licences that the manager has seen. A colleague may have renewed them since then. */
  const [reviewedVehicle, setReviewedVehicle] = useState(vehicle);
  const { carLicense, tcarLicense } = reviewedVehicle;
  // The initial values are read only on the first render, so a later `vehicle` does not overwrite
  // what the manager has typed.
  const [carPlateAndVin, setCarPlateAndVin] = useState(() => numbersOf(carLicense));
  const [trailerPlateAndVin, setTrailerPlateAndVin] = useState(() => numbersOf(tcarLicense));
  const { openPhoto, viewer } = usePhotoViewer();
  /**
   * Runs `action` if the manager has seen the latest licences. Otherwise shows the latest ones, and asks the manager to
   * check them.
   */
  function runIfUpToDate(action: () => unknown) {
    if (serializeLicences(vehicle) === serializeLicences(reviewedVehicle)) return action();
    // Comparing the numbers first shown with the edited ones tells the manager's changes apart
    // from those of the server.
    const mergeNumbers = (
      latestLicence: typeof vehicle.carLicense,
      initialLicence: typeof latestLicence,
      editedNumbers: typeof carPlateAndVin,
    ) =>
      mergeChanges(numbersOf(latestLicence), { initialValues: numbersOf(initialLicence), formValues: editedNumbers });
    // Both merges start from the licences that were on screen, which this render still holds. Once
    // `reviewedVehicle` is replaced, the next tap finds no difference unless the vehicle has
    // changed again.
    setCarPlateAndVin(mergeNumbers(vehicle.carLicense, carLicense, carPlateAndVin));
    setTrailerPlateAndVin(mergeNumbers(vehicle.tcarLicense, tcarLicense, trailerPlateAndVin));
    setReviewedVehicle(vehicle);
    showMessageBox({ title: '提示', text: '行驶证已更新，请重新核对', okText: '确定', isClickBg: false });
  }
  // Runs only through `runIfUpToDate`, so the licences in `vehicle` are the ones on screen when
  // the corrections are applied to them.
  function openApprovalPage() {
    const errorMessage = validatePlatesAndVins(carPlateAndVin, trailerPlateAndVin, tcarLicense);
    if (errorMessage) return tip(errorMessage);
    goTo('VehicleAuditSuccess', { carId: id, data: withCorrections(vehicle, carPlateAndVin, trailerPlateAndVin) });
  }
  // This `routeFrom` makes the refusal page call the vehicle service and return to the vehicle
  // list.
  const openRejectionPage = () => goTo('CarManagerDriverReviewRefuse', { routeFrom: 'CarManagerVehicleAuditList', id });

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        <LicenceSection
          vehicleKindName="牵引车"
          licence={carLicense}
          numbers={carPlateAndVin}
          onChange={setCarPlateAndVin}
          onOpenPhoto={openPhoto}
        />
        {tcarLicense ? (
          <LicenceSection
            vehicleKindName="挂车"
            licence={tcarLicense}
            numbers={trailerPlateAndVin}
            onChange={setTrailerPlateAndVin}
            onOpenPhoto={openPhoto}
          />
        ) : null}
      </ScrollView>
      <FooterButtons
        buttons={[
          { text: '拒绝', onClick: () => runIfUpToDate(openRejectionPage), isDestructive: true },
          { text: '通过', onClick: () => runIfUpToDate(openApprovalPage) },
        ]}
      />
      {viewer}
    </>
  );
}

/** The page where a manager checks and corrects the licences of a vehicle that is to join the fleet. */
export function CarManagerVehicleAuditDetail({ route }: ScreenProps<'CarManagerVehicleAuditDetail'>) {
  const { id } = route.params;
  const result = useServerData(api.fleet.getCarInfo, { carId: id });
  // The key gives another vehicle a fresh form, while a reload of the same one keeps the edits.
  return (
    <View style={styles.page}>
      <Loaded result={result}>{(vehicle) => <LicenceForm key={id} id={id} vehicle={vehicle} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
