const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withMainApplication,
} = require('expo/config-plugins');

/** The window lives through these changes. Else Android builds it anew, and what was typed is lost. */
const OUTLIVED = ['fontScale', 'locale', 'layoutDirection', 'navigation', 'touchscreen'];

const withLastingWindow = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    // The app is Russian: on a phone set to Hebrew or Arabic it would be mirrored.
    application.$['android:supportsRtl'] = 'false';
    application.$['tools:replace'] = 'android:supportsRtl';
    const outlived = new Set(activity.$['android:configChanges'].split('|').concat(OUTLIVED));
    activity.$['android:configChanges'] = [...outlived].join('|');
    return project;
  });

/** Under the same tag, later lines take the place of earlier ones in an `android` folder that is there. */
const withAppStart = (config, tag, lines) =>
  withMainApplication(config, (project) => {
    const { contents } = CodeGenerator.mergeContents({
      src: project.modResults.contents,
      newSrc: lines,
      tag,
      anchor: /^ *loadReactNative\(this\)/,
      offset: 0,
      comment: '//',
    });
    project.modResults.contents = contents;
    return project;
  });

/**
 * The window takes the colours of the phone's buttons as it begins, before the "userInterfaceStyle"
 * of app.json counts: on a light phone they would stand on a white strip below the dark app.
 */
const withDarkWindow = (config) =>
  withAppStart(
    config,
    'dark-window',
    `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )`,
  );

/**
 * What the phone's requests lack by themselves:
 * - A connection through a network that has fallen silent stays open, and every new try would take it
 *   again. Unanswered pings end it, and the next request finds the way that works.
 * - Where a connection breaks before the answer, what was sent would be sent again unasked: the server
 *   may have carried it out, and only the app can find out. After this one kind of failure OkHttp
 *   doesn't. What met a connection in its shutdown, or was refused there, has reached nobody: it goes
 *   out again. Uploads don't pass here: `uploadCopy` sees to them.
 *
 * They get no cache: that of the pictures' client would write into the same folder as all others.
 */
const withSoundRequests = (config) =>
  withAppStart(
    config,
    'sound-requests',
    `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .pingInterval(15, java.util.concurrent.TimeUnit.SECONDS)
        .addNetworkInterceptor { chain ->
          val request = chain.request()
          try {
            chain.proceed(request)
          } catch (failure: java.io.IOException) {
            val isUnsent = failure is okhttp3.internal.http2.ConnectionShutdownException ||
              failure is okhttp3.internal.http2.StreamResetException &&
              failure.errorCode == okhttp3.internal.http2.ErrorCode.REFUSED_STREAM
            if (isUnsent || request.method in listOf("GET", "HEAD")) throw failure
            throw java.net.ProtocolException(failure.message).initCause(failure)
          }
        }
        .build()
    }`,
  );

module.exports = (config) => withSoundRequests(withDarkWindow(withLastingWindow(config)));
