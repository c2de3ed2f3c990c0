/*
 * Chains picking, checking and uploading a profile image; a picture that fails the check is
 * reported in a toast and never uploaded.
 */
import { useProfileImageUpload } from '@/modules/account/lib/account-profile';
import {
  getProfileImageProblem,
  pickProfileImage,
  type ProfileImageError,
  type ProfileImageKind,
} from '@/modules/account/lib/profile-image';
import { showToast } from '@/shared/lib/show-toast';

export type ProfileImageChange = { isUploading: boolean; change: () => Promise<void> };

/** Lets the user pick a new avatar or banner, which is then uploaded at once. */
export function useProfileImageChange(kind: ProfileImageKind): ProfileImageChange {
  const upload = useProfileImageUpload(kind);

  // The catch covers picking and checking; the upload is started without being awaited, so a
  // rejection of it doesn't arrive here.
  const change = async () => {
    try {
      const picture = await pickProfileImage(kind);
      // Nothing picked ends the change without a message.
      if (!picture) return;
      const problem = getProfileImageProblem(picture);
      if (problem) showToast(problem);
      else void upload.run(picture);
    } catch (error) {
      showToast((error as ProfileImageError).message);
    }
  };

  return { isUploading: upload.isRunning, change };
}
