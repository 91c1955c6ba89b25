package com.kestrovane.corkel.share

import expo.modules.kotlin.ReactLifecycleDelegate
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ShareExtensionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ShareExtension")

    OnCreate {
      Screens.modules = ReactLifecycleDelegate(appContext)
    }

    Property("isInFront") {
      Share.current?.activity?.hasWindowFocus() == true
    }

    // React Native shows its alerts in the activity that was in front last.
    Property("receivesAlerts") {
      Share.current?.let { it.activity == appContext.currentActivity } == true
    }

    // Copying can take long, and on the default queue it would block other modules.
    AsyncFunction("getData") {
      val share = Share.current ?: throw Exceptions.MissingActivity()
      mapOf("files" to share.entries)
    }.runOnQueue(appContext.backgroundCoroutineScope)

    Function("bringToFront") {
      Share.current?.bringToFront()
    }

    Function("close") {
      Share.current?.close()
    }
  }
}
