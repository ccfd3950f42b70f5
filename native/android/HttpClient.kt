import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.RequestBody
import okio.Buffer
import okio.BufferedSink

/**
 * Changes two habits of OkHttp that could order twice, or lose an order that is already paid:
 * - If a connection dies, OkHttp sends the request again, even if the server has already carried it out. Here, it
 *   sends mutations only once. Queries are still repeated.
 * - If a connection dies silently, such as while the customer is in their bank's app, OkHttp doesn't notice. Over
 *   HTTP/2, all requests share this connection, and wait in it for ever. With pings, OkHttp notices within ten
 *   seconds, and opens a new connection.
 */
fun setUpHttpClient() =
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder()
      .pingInterval(5, TimeUnit.SECONDS)
      .addInterceptor { chain ->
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

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
