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

  override fun getMainComponentName() = "CorkelShareExtension"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    ReactActivityDelegateWrapper(this, DefaultReactActivityDelegate(this, mainComponentName, true))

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
