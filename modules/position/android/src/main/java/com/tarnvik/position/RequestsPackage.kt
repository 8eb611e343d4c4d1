package com.tarnvik.position

import android.content.Context
import android.os.SystemClock
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler
import java.io.IOException
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.Protocol
import okhttp3.RequestBody
import okio.BufferedSink

private const val MINUTE_MS = 60_000L

/** Prepares the app's requests for networks that drop connections or hang, as they do on the road. */
class RequestsPackage : Package {
  private val connections = ConnectionPool(5, MINUTE_MS, TimeUnit.MILLISECONDS)
  private var lastRequestTime = 0L

  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> {
    // Called before each request.
    NetworkingModule.setCustomClientBuilder { client ->
      // After a minute without requests, the open connections have often died unnoticed. This clock also runs while the
      // phone sleeps.
      val now = SystemClock.elapsedRealtime()
      if (now - lastRequestTime > MINUTE_MS) connections.evictAll()
      lastRequestTime = now

      client.connectionPool(connections)
        // HTTP/2 would send all requests over one connection. If that connection died, all of them would have to wait.
        .protocols(listOf(Protocol.HTTP_1_1))
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body?.let(::OneShotBody)
          try {
            chain.proceed(request.newBuilder().method(request.method, body).build())
          } catch (error: IOException) {
            // Whatever broke this connection has usually broken the idle ones, too. The next request that changes
            // something would be lost on one of them, because it is sent only once.
            connections.evictAll()
            throw error
          }
        }
    }
    return emptyList()
  }
}

/**
 * A request body that is sent only once. By default, the HTTP client sends a request again if the connection breaks
 * before the reply has arrived, but by then the platform may already have booked it.
 */
private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
