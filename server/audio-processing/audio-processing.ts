/*
 * Takes in a track's sound in two ways, which both end in processAudio. In the first, the caller
 * asks for an address and a key, uploads the file, and then confirms with that key. In the second,
 * the file comes inside the request and is stored at once, which gives the key.
 */
import { processAudio } from '@/server/audio-processing/processed-audio';
import { success } from '@/server/core/answers';
import { type EndpointsOf, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { getFilePath, getFiles } from '@/server/files/file-store';
import type * as AudioProcessing from '@/shared/api/generated/endpoints/audio-processing/audio-processing';

const FOLDER = 'audio';

/** The two ways of a track's sound: straight to the storage, and through the service. */
const endpoints: EndpointsOf<typeof AudioProcessing> = {
  audioProcessingCreateUploadUrl: post(
    '/audio-processing/upload-url',
    ({ body, state, request }) => {
      // The key is handed out before the file exists. Building on request.url makes the address
      // absolute, on the host that the caller has used.
      const s3Key = getFiles(state).expect(FOLDER, body.fileName, 'audio/wav');
      return success({ uploadUrl: new URL(getFilePath(s3Key), request.url).href, s3Key });
    },
  ),

  audioProcessingConfirmUpload: post('/audio-processing/confirm-upload', ({ body, state }) =>
    success(processAudio(state, { ...body, key: body.s3Key })),
  ),

  audioProcessingUploadValidatedFilesToS3: post(
    '/audio-processing/upload-to-s3',
    async ({ request, state }) => {
      // The form carries trackIds and convertedFrom as JSON lists in text; as one file is handled,
      // only their first entries count.
      const { files, trackIds, convertedFrom } = await request.parseBody();
      if (!(files instanceof File)) throw new Refusal(400, 'Field files must hold a file');
      const { processedFileId, results } = processAudio(state, {
        trackId: JSON.parse(String(trackIds))[0],
        key: await getFiles(state).add(FOLDER, files),
        convertedFrom: JSON.parse(String(convertedFrom))[0],
      });
      return success({ uploadedFiles: [{ processedFileId, results }] });
    },
  ),
};

export const audioProcessing = { endpoints } satisfies Family;
