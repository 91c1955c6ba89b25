package com.kestrovane.corkel.share

import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate
import com.facebook.react.defaults.DefaultReactActivityDelegate
import expo.modules.ReactActivityDelegateWrapper

/** Opens when another app shares something. It runs beside the main activity, in the same JavaScript runtime. */
class ShareActivity : ReactActivity() {
  private lateinit var share: Share

  override fun getMainComponentName(): String = "CorkelShareExtension"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    ReactActivityDelegateWrapper(this, ShareActivityDelegate(this, mainComponentName))

  override fun onCreate(savedInstanceState: Bundle?) {
    // Set this before the screen starts, because the screen reads it.
    share = Share(this)
    Share.current = share
    super.onCreate(null)
  }

  /** Restarts the screen when something else is shared while it is open. */
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
    recreate()
  }

  override fun onDestroy() {
    super.onDestroy()
    if (Share.current === share) Share.current = null
  }
}

private class ShareActivityDelegate(activity: ReactActivity, mainComponentName: String) :
  DefaultReactActivityDelegate(activity, mainComponentName, true) {

  /**
   * When one activity ends, React Native unloads all of them, and the main screen would lose its web pages. So if
   * another activity is left, unload only this screen.
   */
  override fun onDestroy() {
    if (Screens.isAnyOpen) reactDelegate?.unloadApp() else super.onDestroy()
  }
}
