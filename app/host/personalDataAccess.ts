/**
 * Whether the user has accepted the app's agreements, such as the privacy policy. Check this before a vendor's SDK
 * starts or personal data is read from the phone.
 */
export const personalDataAccess = { allowed: false };
