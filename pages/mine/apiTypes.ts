export type FeedbackRequest = {
  /** "1" = anonymous, "2" = with the user's name and mobile number. */
  type: string;
  content: string;
  /** File ids. */
  imgUrl: string[];
  /** File ids. */
  voiceUrl: string[];
  userName?: string;
  mobile?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'user.addUserFeedback'(request: FeedbackRequest): Reply;
    /** `unionId` is the code that WeChat has given to the app. */
    'user.bindWeixin'(request: { unionId: string }): Reply;
    'user.unbindWeChat'(): Reply;
  }
}
