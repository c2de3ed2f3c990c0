import Linking from 'react-native-web/dist/exports/Linking/index';

import { redirectSystemPath } from '@/routes/+native-intent';

const openPage = Linking.openURL.bind(Linking);

/** The system hands the app its own links: they come back into the app that runs. */
Linking.openURL = async (url) => {
  if (url.startsWith('vuduvu://')) redirectSystemPath({ path: url, initial: false });
  else await openPage(url);
};

export default Linking;
