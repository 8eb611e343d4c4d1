package com.tarnvik.position

import android.content.Context
import android.content.pm.PackageManager
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler

/**
 * Lets the app crash if its native code fails, as is usual on Android, so that the error is reported and the user can
 * start the app again. Otherwise expo-updates swallows the error, and an empty window remains.
 *
 * Builds with an address for hot updates leave such errors to expo-updates until the first screen is shown, because it
 * then restores the previous scripts.
 */
class ErrorPackage : Package {
  @Volatile private var isHandledByUpdates = false

  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> {
    val app = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    isHandledByUpdates = app.metaData.getBoolean("expo.modules.updates.ENABLED")
    ReactMarker.addListener { name, _, _ ->
      if (name == ReactMarkerConstants.CONTENT_APPEARED) isHandledByUpdates = false
    }
    return listOf(object : ReactNativeHostHandler {
      override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
        if (!isHandledByUpdates) throw exception
      }
    })
  }
}
