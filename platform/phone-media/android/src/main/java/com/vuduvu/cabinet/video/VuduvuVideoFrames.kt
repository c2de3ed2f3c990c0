package com.vuduvu.cabinet.video

import android.graphics.Bitmap
import android.net.Uri
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.sharedobjects.SharedRef
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.runInterruptible

class VideoFrame(picture: Bitmap, val requestedTime: Double) : SharedRef<Bitmap>(picture) {
  override val nativeRefType = "image"

  override fun getAdditionalMemoryPressure() = ref.byteCount
}

class VuduvuVideoFrames : Module() {
  override fun definition() = ModuleDefinition {
    Name("VuduvuVideoFrames")

    AsyncFunction("readFramesAsync") Coroutine { source: Uri, times: List<Double>, maxWidth: Int?, maxHeight: Int? ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      // All native modules share one thread: while a film is fetched, every request would wait.
      val pictures = runInterruptible(Dispatchers.IO) {
        FrameReader.read(context, source, times, maxWidth ?: Int.MAX_VALUE, maxHeight ?: Int.MAX_VALUE)
      }
      pictures.zip(times) { picture, time -> VideoFrame(picture, time) }
    }

    Class<VideoFrame> {
      Property("width") { frame -> frame.ref.width }
      Property("height") { frame -> frame.ref.height }
      Property("requestedTime") { frame -> frame.requestedTime }
    }
  }
}
