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

private const val MINUTE = 60_000L

/** How the app's requests go out where a network breaks off or hangs, as it does on the road. */
class RequestsPackage : Package {
  private val connections = ConnectionPool(5, MINUTE, TimeUnit.MILLISECONDS)
  private var lastAsked = 0L

  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> {
    // Called before each request.
    NetworkingModule.setCustomClientBuilder { client ->
      // What was kept has often died without a word by then. Only this clock goes on while the phone sleeps.
      val now = SystemClock.elapsedRealtime()
      if (now - lastAsked > MINUTE) connections.evictAll()
      lastAsked = now

      client.connectionPool(connections)
        // HTTP/2 has one connection for all requests, which then all wait for a dead one.
        .protocols(listOf(Protocol.HTTP_1_1))
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body?.let(::SentOnce)
          try {
            chain.proceed(request.newBuilder().method(request.method, body).build())
          } catch (error: IOException) {
            // What broke this connection has mostly broken the idle ones as well: the next changes would be lost on them.
            connections.evictAll()
            throw error
          }
        }
    }
    return emptyList()
  }
}

/**
 * The phone's client sends any other body again by itself when the connection breaks before the reply has come: the
 * platform may have booked it by then.
 */
private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
