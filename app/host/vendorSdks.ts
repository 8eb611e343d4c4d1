/** What the vendors' SDKs, and whoever reads personal facts of the phone, ask first: whether the user has agreed. */
export const vendorSdks = { allowed: false };
