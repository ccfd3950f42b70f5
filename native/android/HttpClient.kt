import android.app.Application
import android.net.ConnectivityManager
import android.net.Network
import android.os.SystemClock
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import java.util.concurrent.atomic.AtomicLong
import okhttp3.ConnectionPool
import okhttp3.RequestBody
import okio.Buffer
import okio.BufferedSink

/**
 * Changes two habits of OkHttp that could order twice, or lose an order that is already paid:
 * - If a connection dies, OkHttp sends the request again, even if the server has already carried it out. Here, it
 *   sends mutations only once. Queries are still repeated.
 * - If a connection dies silently, such as while the customer is in their bank's app, OkHttp doesn't notice. Over
 *   HTTP/2, all requests share this connection, and wait in it for ever. Here, OkHttp closes a connection that has been
 *   idle for 30 seconds. With pings, it notices a dead one that is in use within 30 seconds, too. More frequent pings
 *   would end healthy connections: on a slow line, a ping's answer waits behind the pictures.
 */
fun Application.setUpHttpClient() {
  val connections = ConnectionPool(5, 30, TimeUnit.SECONDS)
  // If the phone leaves its Wi-Fi, requests in the old connection would have to wait until the pings fail.
  val closeIdleConnections =
    object : ConnectivityManager.NetworkCallback() {
      override fun onAvailable(network: Network) = connections.evictAll()
    }
  // Some phones refuse this call. The pings then notice the dead connection.
  runCatching {
    getSystemService(ConnectivityManager::class.java)
      .registerDefaultNetworkCallback(closeIdleConnections)
  }
  val lastRequestAt = AtomicLong()
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder()
      .pingInterval(15, TimeUnit.SECONDS)
      .connectionPool(connections)
      .addInterceptor { chain ->
        // OkHttp measures the idle time with a clock that stands still while the phone sleeps.
        val now = SystemClock.elapsedRealtime()
        if (now - lastRequestAt.get() > 30_000) connections.evictAll()
        lastRequestAt.set(now)
        val request = chain.request()
        val body = request.body
        val isMutation =
          body?.contentType()?.subtype == "json" &&
            "\"query\":\"mutation" in Buffer().also(body::writeTo).readUtf8()
        if (isMutation) {
          chain.proceed(request.newBuilder().method(request.method, SentOnce(body)).build())
        } else {
          chain.proceed(request)
        }
      }
      .build()
  }
}

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
