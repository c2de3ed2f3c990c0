package com.vuduvu.cabinet.sound

import android.net.Uri
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.runInterruptible

class VuduvuAudioConverter : Module() {
  override fun definition() = ModuleDefinition {
    Name("VuduvuAudioConverter")

    AsyncFunction("convertToWavAsync") Coroutine { source: Uri, target: Uri ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      // All native modules share one thread: a song would keep files, tokens and pictures waiting.
      val seconds = runInterruptible(Dispatchers.Default) {
        SoundConverter.convertToWav(context, source, target)
      }
      mapOf("durationSeconds" to seconds)
    }
  }
}
