declare module '@/app/api/apiTypes' {
  interface Services {
    'user.changePhoneChange'(request: { code: string; mobile: string }): Reply;
    /** Returns 0 if the number is free, 1 if it belongs to another user, and 2 if that user's identity is verified. */
    'user.changePhoneCheckPhone'(request: { mobile: string }): Reply<number>;
    'user.changePhoneSMSCode'(request: { mobile: string }): Reply;
    'user.chekeCode'(request: { mobile: string; code: string }): Reply; // sic
    /** Returns true if the user has accepted the agreement. If the platform refuses, the data can say why. */
    'user.getUserDeal'(request: { dealCode: string }): Reply<boolean | { reason?: string }>;
    /** Deletes the user's account. `code` is the code from the SMS. */
    'user.logoutUser'(request: { code: string; mobile: string }): Reply;
    'user.sendLogoutVerificationCode'(request: { mobile: string }): Reply;
    'user.updateHead'(request: { avatarId: string }): Reply;
    'user.updateNickName'(request: { nickName: string }): Reply;
    /** Returns whether the user's account can be deleted, and if not, why. */
    'user.verificationLogout'(): Reply<{ isLogout: boolean; reason?: string }>;
  }
}
