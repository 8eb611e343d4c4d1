import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { useCertificatePhotos } from '@/business/certificates';
import { showAlert } from '@/common';

import type { CardPhotos } from './apiTypes';
import {
  createNoIdCardReply,
  type DriverIdentity,
  emptyIdentity,
  hasNoIdCard,
  type NewDriverPhotoKey,
  readIdCardSide,
  readNumberAndName,
} from './newDriver';

export const showMessage = (text: string, okFn?: () => unknown) => showAlert(text, { okFn, isClickBg: false });

const cardPhotoKeys = ['identityCardFrontId', 'identityCardBackId'] as const;

/** Manages the documents of a new driver, and the data that the platform reads from the driver's ID card. */
export function useNewDriver() {
  // Stored by file id, so that the data of one card is never used for another.
  const [identities, setIdentities] = useState<Record<string, Partial<DriverIdentity> | undefined>>({});
  const addIdentity = (fileId: string, identity?: Partial<DriverIdentity>) =>
    setIdentities((previous) => ({ ...previous, [fileId]: identity }));
  const lastLookupRef = useRef<{ mobile?: string; registeredPhotos: CardPhotos }>({ registeredPhotos: {} });

  async function recognisePhoto(key: NewDriverPhotoKey, fileId: string): Promise<ServerReply> {
    const acceptedReply = createSuccessReply(null);
    if (key === 'identityCardBackId') addIdentity(fileId, await readIdCardSide(fileId, 2));
    if (key !== 'identityCardFrontId') return acceptedReply;
    const identityReply = await readNumberAndName(fileId);
    if (!identityReply.success && !hasNoIdCard(identityReply)) {
      // The platform could not check the photo. It may be fine, so accept it.
      showMessage(identityReply.msg);
      return acceptedReply;
    }
    if (!identityReply.success) return identityReply;
    const frontSideFields = await readIdCardSide(fileId, 1);
    if (!frontSideFields) return createNoIdCardReply('');
    addIdentity(fileId, frontSideFields);
    return acceptedReply;
  }
  const { photos, changePhotos, selectImg, picker } = useCertificatePhotos<NewDriverPhotoKey>({
    recognise: recognisePhoto,
    recognitionErrorOf: ({ msg }) => msg,
    waitsForRecognition: true,
  });

  /** Uses the ID card that the platform already has, if a user with this mobile number has proved their identity. */
  async function loadRegisteredIdCard(mobile: string) {
    if (mobile.length !== 11 || lastLookupRef.current.mobile === mobile) return;
    const { registeredPhotos } = lastLookupRef.current;
    lastLookupRef.current = { mobile, registeredPhotos: {} };
    // Remove the ID card that came with the previous number. Photos that the manager has added stay.
    const keysToClear = cardPhotoKeys.filter((key) => registeredPhotos[key] && registeredPhotos[key] === photos[key]);
    changePhotos(Object.fromEntries(keysToClear.map((key) => [key, ''])));

    const reply = await api.user.realUserInfoByMobile({ mobile });
    if (lastLookupRef.current.mobile !== mobile) return;
    if (!reply.success) {
      // If no reply arrived, retyping the last digit looks up the same number again.
      if (reply.isLost) lastLookupRef.current = { registeredPhotos: {} };
      return showMessage(reply.msg);
    }
    const { identityCardFrontId, identityCardBackId } = reply.data ?? {};
    if (!identityCardFrontId) return;
    const identityReply = await readNumberAndName(identityCardFrontId);
    if (lastLookupRef.current.mobile !== mobile) return;
    if (!identityReply.success) return hasNoIdCard(identityReply) ? undefined : showMessage(identityReply.msg);
    addIdentity(identityCardFrontId, identityReply.data);
    const newPhotos = { identityCardFrontId, ...(identityCardBackId && { identityCardBackId }) };
    lastLookupRef.current.registeredPhotos = newPhotos;
    changePhotos(newPhotos);
  }
  const [frontIdentity, backIdentity] = cardPhotoKeys.map((key) => identities[photos[key] ?? '']);
  return {
    photos,
    identity: { ...emptyIdentity, ...frontIdentity, ...backIdentity },
    selectImg,
    picker,
    loadRegisteredIdCard,
  };
}
