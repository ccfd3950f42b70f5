import android.app.Activity
import android.content.Intent
import android.os.Bundle

/**
 * Opens the app from its icon. If the app is already open, it stays as it is. The icon must not start
 * MainActivity itself: its launchMode "singleTask" would close a payment page above it.
 */
class LaunchActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    if (isTaskRoot) startActivity(Intent(intent).setClass(this, MainActivity::class.java))
    finish()
  }
}
