import { useRouter } from 'expo-router';
import { useEffect } from 'react';

/** A link to nowhere leaves the user where they were. */
export function UnknownRoute() {
  const router = useRouter();

  useEffect(() => {
    if (router.canGoBack()) router.back();
    else router.replace('/');
  }, [router]);

  return null;
}
