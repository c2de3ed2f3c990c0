/*
 * Declares the account and session calls, from registration and login to password reset and email
 * confirmation. Each call is a defineMutation or defineQuery result, taken apart at module load
 * into five exports: a URL getter, a request function, a key getter, an options getter and a hook.
 * Mutations pass their own name, an HTTP method and a path; queries pass a path, and both add
 * options only where a body, params or an answer is typed. Password reset runs over several calls
 * tied by a token: the Telegram request yields it, the status query has it in its path, and the
 * completing call sends it with the new password.
 */
import type { AccountType } from '@/shared/api/generated/endpoints/user/user';
import { bareRecord, evenRefused } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';
import type { SessionTokens } from '@/shared/api/session-tokens';

/**
 * `acceptPrivacyPolicy` has the literal type `true`, so a form holding a plain boolean must narrow
 * it before the body compiles. `confirmPassword` is as required as `password` and can't be dropped
 * before sending.
 */
export type RegisterBody = {
  email: string;
  firstName: string;
  lastName: string;
  country: string;
  pseudonym: string;
  accountType: AccountType;
  password: string;
  confirmPassword: string;
  acceptPrivacyPolicy: true;
};

/** The address to which the confirmation letter went. */
export type RegisterResult = { email: string };

/** Accepted only with `success` true and a token, which names the reset from then on. */
export type TelegramResetResult = { success: boolean; token?: string };

/** Neither confirmed nor invalid: the user has not answered in the bot yet. */
export type PasswordResetStatus = { confirmed: boolean; valid: boolean };

/**
 * A closed union, so the compiler can check that a switch over it is complete. It is erased at run
 * time and doesn't check a code that arrives from the server.
 */
export type AuthErrorCode =
  | 'INVALID_CREDENTIALS'
  | 'ACCOUNT_BANNED'
  | 'USER_EXISTS'
  | 'USER_NOT_FOUND'
  | 'INVALID_EMAIL'
  | 'INVALID_PSEUDONYM'
  | 'INVALID_ACCOUNT_TYPE'
  | 'TOKEN_EXPIRED'
  | 'TOKEN_INVALID'
  | 'EMAIL_NOT_CONFIRMED';

/**
 * The answer type has only the address, so there are no tokens to store after registering;
 * authLogin is the call that answers with them.
 */
export const {
  getUrl: getAuthRegisterUrl,
  request: authRegister,
  getMutationKey: getAuthRegisterMutationKey,
  getMutationOptions: getAuthRegisterMutationOptions,
  useOperation: useAuthRegister,
} = defineMutation('authRegister', 'POST', '/auth/register', {
  body: type<RegisterBody>(),
  answer: bareRecord<RegisterResult>('email'),
});

/**
 * Type arguments are erased, so `'accessToken'` is the one part of SessionTokens that reaches the
 * running code; its other members are known to the compiler alone.
 */
export const {
  getUrl: getAuthLoginUrl,
  request: authLogin,
  getMutationKey: getAuthLoginMutationKey,
  getMutationOptions: getAuthLoginMutationOptions,
  useOperation: useAuthLogin,
} = defineMutation('authLogin', 'POST', '/auth/login', {
  body: type<{ email: string; password: string }>(),
  answer: bareRecord<SessionTokens>('accessToken'),
});

/**
 * The body is typed as `object`, so the compiler accepts fields of any name here, and no answer
 * type is given, unlike authLogin.
 */
export const {
  getUrl: getAuthRefreshTokensUrl,
  request: authRefreshTokens,
  getMutationKey: getAuthRefreshTokensMutationKey,
  getMutationOptions: getAuthRefreshTokensMutationOptions,
  useOperation: useAuthRefreshTokens,
} = defineMutation('authRefreshTokens', 'POST', '/auth/refresh', { body: type<object>() });

/**
 * `refreshToken` is optional, so an empty object is a valid body.
 */
export const {
  getUrl: getAuthLogoutUrl,
  request: authLogout,
  getMutationKey: getAuthLogoutMutationKey,
  getMutationOptions: getAuthLogoutMutationOptions,
  useOperation: useAuthLogout,
} = defineMutation('authLogout', 'POST', '/auth/logout', {
  body: type<{ refreshToken?: string }>(),
});

export const {
  getUrl: getAuthLogoutAllUrl,
  request: authLogoutAll,
  getMutationKey: getAuthLogoutAllMutationKey,
  getMutationOptions: getAuthLogoutAllMutationOptions,
  useOperation: useAuthLogoutAll,
} = defineMutation('authLogoutAll', 'POST', '/auth/logout-all');

export const {
  getUrl: getAuthListSessionsUrl,
  request: authListSessions,
  getQueryKey: getAuthListSessionsQueryKey,
  getQueryOptions: getAuthListSessionsQueryOptions,
  useOperation: useAuthListSessions,
} = defineQuery('/auth/sessions');

/**
 * The session to end is named by `{id}` in the path, not in a body.
 */
export const {
  getUrl: getAuthRevokeSessionUrl,
  request: authRevokeSession,
  getMutationKey: getAuthRevokeSessionMutationKey,
  getMutationOptions: getAuthRevokeSessionMutationOptions,
  useOperation: useAuthRevokeSession,
} = defineMutation('authRevokeSession', 'DELETE', '/auth/sessions/{id}');

export const {
  getUrl: getAuthChangePasswordUrl,
  request: authChangePassword,
  getMutationKey: getAuthChangePasswordMutationKey,
  getMutationOptions: getAuthChangePasswordMutationOptions,
  useOperation: useAuthChangePassword,
} = defineMutation('authChangePassword', 'PUT', '/auth/change-password', {
  body: type<{ currentPassword: string; newPassword: string }>(),
});

export const {
  getUrl: getAuthVerifyTokenUrl,
  request: authVerifyToken,
  getQueryKey: getAuthVerifyTokenQueryKey,
  getQueryOptions: getAuthVerifyTokenQueryOptions,
  useOperation: useAuthVerifyToken,
} = defineQuery('/auth/verify');

export const {
  getUrl: getAuthMeUrl,
  request: authMe,
  getQueryKey: getAuthMeQueryKey,
  getQueryOptions: getAuthMeQueryOptions,
  useOperation: useAuthMe,
} = defineQuery('/auth/me');

/**
 * `success` and `token` must both be looked at before going on: `{ success: true }` alone fits the
 * type, yet leaves nothing to put in the path of authCheckResetStatus.
 */
export const {
  getUrl: getAuthRequestPasswordResetTelegramUrl,
  request: authRequestPasswordResetTelegram,
  getMutationKey: getAuthRequestPasswordResetTelegramMutationKey,
  getMutationOptions: getAuthRequestPasswordResetTelegramMutationOptions,
  useOperation: useAuthRequestPasswordResetTelegram,
} = defineMutation('authRequestPasswordResetTelegram', 'POST', '/auth/password-reset/telegram', {
  body: type<{ email: string }>(),
  answer: evenRefused(bareRecord<TelegramResetResult>()),
});

export const {
  getUrl: getAuthConfirmPasswordResetUrl,
  request: authConfirmPasswordReset,
  getMutationKey: getAuthConfirmPasswordResetMutationKey,
  getMutationOptions: getAuthConfirmPasswordResetMutationOptions,
  useOperation: useAuthConfirmPasswordReset,
} = defineMutation('authConfirmPasswordReset', 'POST', '/auth/password-reset/confirm', {
  body: type<object>(),
});

/**
 * `{ confirmed: false, valid: true }` means the user may still answer, so keep waiting; `{
 * confirmed: false, valid: false }` means this reset is over and a new one is needed.
 */
export const {
  getUrl: getAuthCheckResetStatusUrl,
  request: authCheckResetStatus,
  getQueryKey: getAuthCheckResetStatusQueryKey,
  getQueryOptions: getAuthCheckResetStatusQueryOptions,
  useOperation: useAuthCheckResetStatus,
} = defineQuery('/auth/password-reset/status/{token}', {
  answer: bareRecord<PasswordResetStatus>(),
});

export const {
  getUrl: getAuthDenyPasswordResetUrl,
  request: authDenyPasswordReset,
  getMutationKey: getAuthDenyPasswordResetMutationKey,
  getMutationOptions: getAuthDenyPasswordResetMutationOptions,
  useOperation: useAuthDenyPasswordReset,
} = defineMutation('authDenyPasswordReset', 'POST', '/auth/password-reset/deny', {
  body: type<object>(),
});

/**
 * No email is sent along, so the token alone tells the server whose password to change.
 */
export const {
  getUrl: getAuthResetPasswordUrl,
  request: authResetPassword,
  getMutationKey: getAuthResetPasswordMutationKey,
  getMutationOptions: getAuthResetPasswordMutationOptions,
  useOperation: useAuthResetPassword,
} = defineMutation('authResetPassword', 'POST', '/auth/password-reset/complete', {
  body: type<{ token: string; newPassword: string }>(),
});

/**
 * No answer type is declared, so unlike the Telegram request this one gives the caller no typed
 * token to follow.
 */
export const {
  getUrl: getAuthRequestPasswordResetEmailUrl,
  request: authRequestPasswordResetEmail,
  getMutationKey: getAuthRequestPasswordResetEmailMutationKey,
  getMutationOptions: getAuthRequestPasswordResetEmailMutationOptions,
  useOperation: useAuthRequestPasswordResetEmail,
} = defineMutation('authRequestPasswordResetEmail', 'POST', '/auth/password-reset/email', {
  body: type<{ email: string }>(),
});

export const {
  getUrl: getAuthConfirmEmailUrl,
  request: authConfirmEmail,
  getMutationKey: getAuthConfirmEmailMutationKey,
  getMutationOptions: getAuthConfirmEmailMutationOptions,
  useOperation: useAuthConfirmEmail,
} = defineMutation('authConfirmEmail', 'POST', '/auth/email/confirm', { body: type<object>() });

/**
 * Shares its path with authConfirmEmail but goes out as a GET, with its values as params instead
 * of a body.
 */
export const {
  getUrl: getAuthConfirmEmailGetUrl,
  request: authConfirmEmailGet,
  getQueryKey: getAuthConfirmEmailGetQueryKey,
  getQueryOptions: getAuthConfirmEmailGetQueryOptions,
  useOperation: useAuthConfirmEmailGet,
} = defineQuery('/auth/email/confirm', { params: type<object>() });

export const {
  getUrl: getAuthResendEmailConfirmationUrl,
  request: authResendEmailConfirmation,
  getMutationKey: getAuthResendEmailConfirmationMutationKey,
  getMutationOptions: getAuthResendEmailConfirmationMutationOptions,
  useOperation: useAuthResendEmailConfirmation,
} = defineMutation('authResendEmailConfirmation', 'POST', '/auth/email/resend');

/**
 * Takes the address in the body, whereas authResendEmailConfirmation declares none.
 */
export const {
  getUrl: getAuthResendEmailConfirmationPublicUrl,
  request: authResendEmailConfirmationPublic,
  getMutationKey: getAuthResendEmailConfirmationPublicMutationKey,
  getMutationOptions: getAuthResendEmailConfirmationPublicMutationOptions,
  useOperation: useAuthResendEmailConfirmationPublic,
} = defineMutation('authResendEmailConfirmationPublic', 'POST', '/auth/email/resend-public', {
  body: type<{ email: string }>(),
});
