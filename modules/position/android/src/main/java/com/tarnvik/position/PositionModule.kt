package com.tarnvik.position

import android.annotation.SuppressLint
import android.content.Context
import android.location.Address
import android.location.Geocoder
import android.location.Location
import android.location.LocationListener
import android.location.LocationManager
import android.os.Bundle
import android.os.Handler
import android.os.Looper
import android.os.SystemClock
import expo.modules.kotlin.Promise
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val COLD_START_MS = 40_000L

/** Gets the position from Android itself: many phones in China lack the Google services that expo-location needs. */
class PositionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SystemPosition")

    // The source is "gps" or "network". A position that the phone has stored is returned at once if it is younger than
    // a tenth of `maxAgeMs`. If the source is switched off or finds nothing in time, a stored position that is younger
    // than `maxAgeMs` is good enough. Otherwise, or without permission, returns null.
    AsyncFunction("locate") { source: String, timeoutMs: Double, maxAgeMs: Double, promise: Promise ->
      val manager = appContext.reactContext?.getSystemService(Context.LOCATION_SERVICE) as? LocationManager
      if (manager == null) {
        promise.resolve(null)
      } else {
        PositionSearch(manager, source, maxAgeMs.toLong(), promise).start(timeoutMs.toLong())
      }
    }

    // From Android 13 on, expo-location never replies if Android's geocoder can't reach its server, so these two
    // functions replace those of expo-location. They may take a while, and must not block the thread on which all
    // modules run.
    AsyncFunction("reverseGeocodeAsync") { point: Map<String, Double> ->
      geocoder().getFromLocation(point.getValue("latitude"), point.getValue("longitude"), 1).orEmpty().map(::describe)
    }.runOnQueue(appContext.backgroundCoroutineScope)

    AsyncFunction("geocodeAsync") { name: String ->
      geocoder().getFromLocationName(name, 1).orEmpty().map { mapOf("latitude" to it.latitude, "longitude" to it.longitude) }
    }.runOnQueue(appContext.backgroundCoroutineScope)
  }

  private fun geocoder() = Geocoder(requireNotNull(appContext.reactContext))

  private fun describe(address: Address) = mapOf(
    "region" to address.adminArea,
    "subregion" to address.subAdminArea,
    "city" to address.locality,
    "district" to address.subLocality,
    "street" to address.thoroughfare,
    "streetNumber" to address.subThoroughfare,
    "name" to address.featureName
  )
}

/** A single search for the position. All of it runs on the main thread, so that it replies exactly once. */
private class PositionSearch(
  private val manager: LocationManager,
  private val source: String,
  private val maxAgeMs: Long,
  private val promise: Promise
) : LocationListener {
  private val main = Handler(Looper.getMainLooper())
  private var lastLocation: Location? = null
  private var hasReplied = false

  @SuppressLint("MissingPermission")
  fun start(timeoutMs: Long) {
    main.post {
      try {
        lastLocation = manager.getLastKnownLocation(source)
        if (isYounger(maxAgeMs / 10) || !manager.isProviderEnabled(source)) {
          reply()
        } else {
          manager.requestLocationUpdates(source, 0L, 0f, this, Looper.getMainLooper())
          main.postDelayed({ reply() }, timeoutMs)
          // A GPS receiver that was off for a while needs half a minute. If it finds the position too late for this
          // search, the next one can still use it.
          main.postDelayed({ manager.removeUpdates(this) }, COLD_START_MS)
        }
      } catch (e: Exception) {
        // The user may have just withdrawn the permission, and some phones don't have this source.
        reply()
      }
    }
  }

  private fun isYounger(ageMs: Long) =
    lastLocation?.let { SystemClock.elapsedRealtime() - it.elapsedRealtimeNanos / 1_000_000 < ageMs } ?: false

  private fun reply() {
    if (hasReplied) return
    hasReplied = true
    val location = lastLocation
    if (location == null || !isYounger(maxAgeMs)) {
      promise.resolve(null)
    } else {
      promise.resolve(
        mapOf(
          "latitude" to location.latitude,
          "longitude" to location.longitude,
          "accuracy" to location.accuracy.toDouble()
        )
      )
    }
  }

  override fun onLocationChanged(location: Location) {
    lastLocation = location
    manager.removeUpdates(this)
    reply()
  }

  // Before Android 11, the system also calls these methods, and an app without them crashes.
  override fun onProviderEnabled(provider: String) {}
  override fun onProviderDisabled(provider: String) {}

  @Deprecated("Deprecated in Java")
  override fun onStatusChanged(provider: String?, status: Int, extras: Bundle?) {}
}
