package com.kestrovane.corkel.webview

import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebViewDataModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebViewData")

    AsyncFunction("clear") {
      val cookies = CookieManager.getInstance()
      // Without flushing, Android would save this only after half a minute. If the app ended before that, the old
      // cookies would be back.
      cookies.removeAllCookies { cookies.flush() }
      // A page's scripts can also store the user's token or drafts. The next user must not get them.
      WebStorage.getInstance().deleteAllData()

      // Clearing the cache of one web view clears it for all.
      val view = WebView(appContext.reactContext ?: throw Exceptions.ReactContextLost())
      view.clearCache(true)
      view.destroy()
    }.runOnQueue(Queues.MAIN)
  }
}
