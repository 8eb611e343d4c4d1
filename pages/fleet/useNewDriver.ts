import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { type ServerReply, successReply } from '@/app/request';
import { useCertificatePhotos } from '@/business/certificates';
import { showAlert } from '@/common';

import { type Identity, type NewDriverPhoto, noCard, readNumber, readSide, unknownIdentity } from './newDriver';

export const tell = (text: string, okFn?: () => unknown) => showAlert(text, { okFn, isClickBg: false });

const sides = ['identityCardFrontId', 'identityCardBackId'] as const;
type Sides = Partial<Record<(typeof sides)[number], string | null>>;

/** Manages the documents of a new driver, and the data that the platform reads from the driver's ID card. */
export function useNewDriver() {
  // Stored by file id, so that the data of one card is never used for another.
  const [read, setRead] = useState<Record<string, Partial<Identity> | undefined>>({});
  const learn = (fileId: string, known?: Partial<Identity>) =>
    setRead((previous) => ({ ...previous, [fileId]: known }));
  const lookup = useRef<{ mobile?: string; brought: Sides }>({ brought: {} });

  async function recognise(key: NewDriverPhoto, fileId: string): Promise<ServerReply> {
    const fine = successReply(null);
    if (key === 'identityCardBackId') learn(fileId, await readSide(fileId, 2));
    if (key !== 'identityCardFrontId') return fine;
    const number = await readNumber(fileId);
    if (!number.success && number.code !== noCard) {
      // The platform could not check the photo. It may be fine, so accept it.
      tell(number.msg);
      return fine;
    }
    if (!number.success) return number;
    const portrait = await readSide(fileId, 1);
    if (!portrait) return { success: false, code: noCard, msg: '' };
    learn(fileId, portrait);
    return fine;
  }
  const { photos, replace, selectImg, picker } = useCertificatePhotos<NewDriverPhoto>({
    recognise,
    failureMessageOf: ({ msg }) => msg,
    waitsForRecognition: true,
  });

  /** Uses the ID card that the platform already has, if a user with this mobile number has proved their identity. */
  async function lookUp(mobile: string) {
    if (mobile.length !== 11 || lookup.current.mobile === mobile) return;
    const { brought } = lookup.current;
    lookup.current = { mobile, brought: {} };
    // Remove the ID card that came with the previous number. Photos that the manager has added stay.
    const former = sides.filter((side) => brought[side] && brought[side] === photos[side]);
    replace(Object.fromEntries(former.map((side) => [side, ''])));

    const reply = await api.user.realUserInfoByMobile<Sides | null>({ mobile });
    if (lookup.current.mobile !== mobile) return;
    if (!reply.success) {
      // If no reply arrived, retyping the last digit looks up the same number again.
      if (!reply.code) lookup.current = { brought: {} };
      return tell(reply.msg);
    }
    const { identityCardFrontId, identityCardBackId } = reply.data ?? {};
    if (!identityCardFrontId) return;
    const number = await readNumber(identityCardFrontId);
    if (lookup.current.mobile !== mobile) return;
    if (!number.success) return number.code === noCard ? undefined : tell(number.msg);
    learn(identityCardFrontId, number.data);
    const found = { identityCardFrontId, ...(identityCardBackId && { identityCardBackId }) };
    lookup.current.brought = found;
    replace(found);
  }
  const [front, back] = sides.map((side) => read[photos[side] ?? '']);
  return { photos, identity: { ...unknownIdentity, ...front, ...back }, selectImg, picker, lookUp };
}
