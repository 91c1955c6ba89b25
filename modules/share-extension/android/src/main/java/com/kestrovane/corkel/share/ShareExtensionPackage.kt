package com.kestrovane.corkel.share

import android.app.Activity
import android.content.Context
import android.os.Handler
import android.os.Looper
import com.facebook.react.ReactActivity
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener

class ShareExtensionPackage : Package {
  override fun createReactActivityLifecycleListeners(
    activityContext: Context?
  ): List<ReactActivityLifecycleListener> = listOf(SplitScreen)
}

/**
 * In split screen the app and its share screen can both be in front. React Native knows one activity only: it shows its
 * alerts there, fails when another one pauses, and stops the timers of both with the first that does.
 */
private object SplitScreen : ReactActivityLifecycleListener {
  private val inFront = mutableSetOf<Activity>()

  override fun onResume(activity: Activity) {
    inFront += activity
    if (inFront.size == 1) return
    hostOf(activity)?.onHostPause()
    hostOf(activity)?.onHostResume()
  }

  override fun onPause(activity: Activity) {
    inFront -= activity
    val other = inFront.lastOrNull() ?: return
    hostOf(activity)?.onHostResume()
    // Once this one has paused, which follows now.
    Handler(Looper.getMainLooper()).post { if (other in inFront) hostOf(other)?.onHostResume() }
  }

  private fun hostOf(activity: Activity) = (activity as? ReactActivity)?.reactDelegate
}
