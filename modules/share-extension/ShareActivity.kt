package com.kestrovane.corkel.share

import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate
import com.facebook.react.defaults.DefaultReactActivityDelegate
import expo.modules.ReactActivityDelegateWrapper

/** Opens when another app shares something. It runs beside the main activity, in the same script. */
class ShareActivity : ReactActivity() {
  private lateinit var share: Share

  override fun getMainComponentName(): String = "CorkelShareExtension"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    ReactActivityDelegateWrapper(this, ShareActivityDelegate(this, mainComponentName))

  override fun onCreate(savedInstanceState: Bundle?) {
    // Before the screen starts and asks for it.
    share = Share(this)
    Share.current = share
    super.onCreate(null)
  }

  /** Something else is shared while this is open: the screen starts anew. */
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

  /** React Native takes the end of one activity for the end of all: the main screen would lose its web pages. */
  override fun onDestroy() {
    if (Screens.isOneLeft) reactDelegate?.unloadApp() else super.onDestroy()
  }
}
