/**
 * Whether the user has accepted the agreements. Check this before a vendor's SDK starts or personal data of the phone
 * is read.
 */
export const vendorSdks = { allowed: false };
