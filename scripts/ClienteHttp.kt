package br.com.qavduzava.app

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.Inet4Address
import java.net.InetAddress
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.Dispatcher
import okhttp3.Dns
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okhttp3.RequestBody.Companion.toRequestBody
import okhttp3.Response
import okio.BufferedSink

/** Android's own HTTP client, so that it does on a weak line what the app is told of. */
object ClienteHttp : OkHttpClientFactory {
    override fun createNewNetworkModuleClient(): OkHttpClient {
        val linhas = ConnectionPool()
        // Made without a context it keeps no answers on the phone, where a client's private photos would lie in plain files.
        return OkHttpClientProvider.createClientBuilder()
            .connectionPool(linhas)
            // A screen asks for up to thirteen lists, and those of the screens left before may still be on their way. What its
            // user then saves would wait behind them.
            .dispatcher(Dispatcher().apply { maxRequestsPerHost = 50 })
            // A line that died without a word would be used again and again, each request in vain. HTTP/2 alone knows pings.
            .pingInterval(20, TimeUnit.SECONDS)
            // React Native tells "took too long" from "no connection" by these alone: they end before the app's own limit of
            // 60 seconds, but for a connection that doesn't come about.
            .readTimeout(55, TimeUnit.SECONDS)
            .writeTimeout(55, TimeUnit.SECONDS)
            .connectTimeout(61, TimeUnit.SECONDS)
            .dns(PrimeiroIpv4)
            .addInterceptor(UmaVez(linhas))
            // On a slow line pings and saves stand behind what the phone has taken of a photo already. With much of it the line
            // would count as dead, and the photo be sent in vain again and again.
            .addNetworkInterceptor { chain ->
                runCatching { chain.connection()?.socket()?.sendBufferSize = 32_768 }
                chain.proceed(chain.request())
            }
            .build()
    }
}

/** On a Wi-Fi whose IPv6 leads nowhere, the first address would take all the time that a request has. */
private object PrimeiroIpv4 : Dns {
    override fun lookup(hostname: String): List<InetAddress> =
        Dns.SYSTEM.lookup(hostname).sortedBy { it !is Inet4Address }
}

/**
 * When a line breaks before the answer, the client sends the same request again by itself: a sale would be made twice, and
 * the app told of one. What changes something is sent once, and the app hears of the lost answer. It gets a line of its
 * own for that, as the server may have closed one that was resting.
 */
private class UmaVez(private val linhas: ConnectionPool) : Interceptor {
    override fun intercept(chain: Interceptor.Chain): Response {
        val pedido = chain.request()
        val metodo = pedido.method
        if (metodo == "GET" || metodo == "HEAD") {
            try {
                return chain.proceed(pedido)
            } catch (falha: IOException) {
                // The lines that rest beside it may have died as well, and each would take a request with it.
                linhas.evictAll()
                throw falha
            }
        }
        linhas.evictAll()
        val corpo = pedido.body ?: ByteArray(0).toRequestBody()
        return chain.proceed(pedido.newBuilder().method(metodo, CorpoUnico(corpo)).build())
    }
}

private class CorpoUnico(private val corpo: RequestBody) : RequestBody() {
    override fun contentType() = corpo.contentType()
    override fun contentLength() = corpo.contentLength()
    override fun isOneShot() = true
    override fun writeTo(sink: BufferedSink) = corpo.writeTo(sink)
}
