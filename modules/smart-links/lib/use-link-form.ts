import { useFormContext } from 'react-hook-form';

import type { SmartLinkFormValues } from '@/modules/smart-links/lib/smart-link-editor';

/** The editor's form, for the fields below it. */
export const useLinkForm = () => useFormContext<SmartLinkFormValues>();
