package com.tarnvik.position

import android.content.Context
import android.content.pm.PackageManager
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler

/**
 * Ends the app at an error of the phone's own code, as Android does, so that it is reported and the user can start anew:
 * expo-updates swallows it, which leaves an empty window. With an address for hot updates that is its way to bring back
 * the scripts of before: until the first screen is there, it is left alone.
 */
class ErrorPackage : Package {
  @Volatile private var isLeftAlone = false

  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> {
    val app = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    isLeftAlone = app.metaData.getBoolean("expo.modules.updates.ENABLED")
    ReactMarker.addListener { name, _, _ -> if (name == ReactMarkerConstants.CONTENT_APPEARED) isLeftAlone = false }
    return listOf(object : ReactNativeHostHandler {
      override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
        if (!isLeftAlone) throw exception
      }
    })
  }
}
