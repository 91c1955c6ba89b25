package com.kestrovane.corkel.webview

import android.webkit.CookieManager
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
      // By itself Android writes them down half a minute later: an app that has ended before would have the old ones again.
      cookies.removeAllCookies { cookies.flush() }

      // One view clears the cache of all.
      val view = WebView(appContext.reactContext ?: throw Exceptions.ReactContextLost())
      view.clearCache(true)
      view.destroy()
    }.runOnQueue(Queues.MAIN)
  }
}
