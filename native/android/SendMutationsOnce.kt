import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.RequestBody
import okio.Buffer
import okio.BufferedSink

/**
 * If a connection dies, OkHttp sends the request again, even if the server has already carried it out. This
 * makes it send mutations only once. Queries are still repeated.
 */
fun sendMutationsOnce() =
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder().addInterceptor { chain ->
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
    }.build()
  }

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
