/**
 * Whether the user has accepted the app's agreements, such as the privacy policy. Check this before a vendor's SDK
 * starts or personal data of the phone is read.
 */
export const vendorSdks = { allowed: false };
