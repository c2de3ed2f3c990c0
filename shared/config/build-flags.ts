/** Where this build is handed out. */
export const APP_STORE = 'apk';

/** Whether the app may lead to the payment page of the web cabinet; not every store allows it. */
export const canOpenWebPayments: boolean = true;
