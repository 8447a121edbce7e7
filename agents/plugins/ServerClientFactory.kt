package ug.marevo.http

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** Makes the clients of all calls. Unlike those of React Native they keep no answers, which may tell of a customer. */
class ServerClientFactory : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder()
      .addInterceptor(SingleWrites())
      // By itself five calls go out at once: an order's page makes 17, and a payment would wait behind them.
      .dispatcher(Dispatcher().apply { maxRequestsPerHost = 32 })
      // A connection that died in a dead spot is found out and replaced; by itself it would take call after call.
      .pingInterval(10, TimeUnit.SECONDS)
      .connectTimeout(8, TimeUnit.SECONDS)
      .build()
}

/** A write whose connection breaks may have arrived: only the app knows whether it is safe to send it again. */
private class SingleWrites : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.method == "GET" || request.method == "HEAD") return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(request.body)).build())
  }
}

/** OkHttp may still try another way to connect, but sends this body once. A write without a body gets an empty one. */
private class OneShotBody(private val body: RequestBody?) : RequestBody() {
  override fun isOneShot(): Boolean = true

  override fun contentType(): MediaType? = body?.contentType()

  override fun contentLength(): Long = body?.contentLength() ?: 0L

  override fun writeTo(sink: BufferedSink) {
    body?.writeTo(sink)
  }
}
