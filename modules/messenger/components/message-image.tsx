import { ChatImage } from '@/modules/messenger/components/chat-image';
import { useSupportFileUrl } from '@/modules/messenger/lib/use-support-file-url';

type MessageImageProps = { messageId: string; description: string };

/** The picture of a support message, whose address is asked for by the message's id. */
export function MessageImage({ messageId, description }: MessageImageProps) {
  const { data: url = null, isLoading, isError } = useSupportFileUrl(messageId);

  return (
    <ChatImage
      url={url}
      cacheKey={`support-file-${messageId}`}
      description={description}
      isLoading={isLoading}
      isUnavailable={isError && url === null}
    />
  );
}
