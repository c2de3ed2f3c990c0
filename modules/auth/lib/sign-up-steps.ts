import type { ArtistValues, ProfileValues } from '@/modules/auth/lib/auth-schemas';
import type { RegisterBody } from '@/shared/api/generated/endpoints/auth/auth';

/** What the steps passed so far have given. The password never lies here. */
export type SignUpDraft = Partial<{ email: string } & ProfileValues & ArtistValues>;

const FORM_STEPS = ['email', 'profile', 'artist', 'password'] as const;

export const SIGN_UP_FORM_STEP_COUNT = FORM_STEPS.length;

type FormStepName = (typeof FORM_STEPS)[number];

export type SignUpStep =
  { name: FormStepName; draft: SignUpDraft } | { name: 'confirm-email'; email: string };

const COPY: Record<SignUpStep['name'], { title: string; subtitle: string }> = {
  email: { title: 'Регистрация', subtitle: 'Начнём с вашего email адреса' },
  profile: { title: 'Давайте знакомиться', subtitle: 'Расскажите немного о себе' },
  artist: { title: 'Немного персонализации', subtitle: 'Как вас представить миру' },
  password: { title: 'Всё под защитой', subtitle: 'Создайте надёжный пароль' },
  'confirm-email': { title: 'Проверьте почту', subtitle: 'Письмо с подтверждением отправлено' },
};

export const getSignUpCopy = ({ name }: SignUpStep) => COPY[name];

/** Counted from 1; the confirmation has no number. */
export const getSignUpStepNumber = ({ name }: SignUpStep): number | null =>
  name === 'confirm-email' ? null : FORM_STEPS.indexOf(name) + 1;

export function getPreviousSignUpStep(step: SignUpStep): SignUpStep | null {
  if (step.name === 'confirm-email') return null;
  const name = FORM_STEPS[FORM_STEPS.indexOf(step.name) - 1];
  return name ? { name, draft: step.draft } : null;
}

/** The body of the registration, for a draft that every step has been passed with. */
export const getRegisterBody = (draft: SignUpDraft, password: string): RegisterBody => ({
  ...(draft as Required<SignUpDraft>),
  password,
  confirmPassword: password,
  acceptPrivacyPolicy: true,
});
