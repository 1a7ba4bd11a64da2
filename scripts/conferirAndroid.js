// Generates the Android project beside the sources and checks what a phone would refuse or ask for.
const assert = require('node:assert/strict');
const { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } = require('node:fs');
const { tmpdir } = require('node:os');
const path = require('node:path');
const { RAIZ, rodar } = require('./comum');

const PERMISSOES = ['INTERNET', 'POST_NOTIFICATIONS', 'VIBRATE'];
const PROIBIDAS = [
  'RECORD_AUDIO',
  'SYSTEM_ALERT_WINDOW',
  'CAMERA',
  'RECEIVE_BOOT_COMPLETED',
  'launcher.permission.READ_SETTINGS',
];

async function principal() {
  // The generator also rewrites package.json, so it works on a copy.
  const copia = mkdtempSync(path.join(tmpdir(), 'qav-android-'));
  try {
    for (const nome of [
      'app.config.ts',
      'package.json',
      'tsconfig.json',
      'babel.config.js',
      'assets',
      'scripts',
      'src',
    ]) {
      cpSync(path.join(RAIZ, nome), path.join(copia, nome), { recursive: true });
    }
    // On Windows only a junction needs no special right.
    symlinkSync(path.join(RAIZ, 'node_modules'), path.join(copia, 'node_modules'), 'junction');
    const { codigo, saida } = await rodar('expo', ['prebuild', '-p', 'android', '--no-install'], {
      cwd: copia,
    });
    assert.equal(codigo, 0, saida);

    const base = path.join(copia, 'android/app/src/main');
    const manifesto = readFileSync(path.join(base, 'AndroidManifest.xml'), 'utf8');
    const pedidas = [...manifesto.matchAll(/<uses-permission [^>]*>/g)]
      .map(([linha]) => linha)
      .filter((linha) => !linha.includes('tools:node="remove"'))
      .map((linha) => /permission\.([A-Z_]+)"/.exec(linha)?.[1]);
    assert.deepEqual(pedidas.sort(), PERMISSOES);
    for (const nome of PROIBIDAS) assert.match(manifesto, new RegExp(`${nome}" tools:node="remove"`));
    for (const link of ['https', 'mailto', 'tel', 'whatsapp']) {
      assert.match(manifesto, new RegExp(`<queries>[\\s\\S]*android:scheme="${link}"[\\s\\S]*</queries>`));
    }
    assert.match(manifesto, /android:screenOrientation="portrait"/);
    // Added to the template's own, without which a keyboard that opens would start the window anew.
    assert.match(
      manifesto,
      /MainActivity" [^>]*configChanges="keyboard\|keyboardHidden\|[^"]*\|navigation\|fontScale\|/,
    );
    assert.match(manifesto, /default_notification_channel_id/);
    assert.match(readFileSync(path.join(base, 'res/values/strings.xml'), 'utf8'), />QAV Duzava</);
    const estilos = readFileSync(path.join(base, 'res/values/styles.xml'), 'utf8');
    assert.match(
      estilos,
      /"AppTheme"((?!<\/style>)[\s\S])*"android:useBoundsForWidth" tools:targetApi="35">false</,
    );
    // A font that isn't built in gives way to the phone's own without a word.
    const tema = readFileSync(path.join(copia, 'src/ui/tema.ts'), 'utf8');
    const aplicativo = readFileSync(path.join(base, 'java/br/com/qavduzava/app/MainApplication.kt'), 'utf8');
    for (const fonte of ['ionicons', ...tema.match(/Gabarito_\w+/g)]) {
      assert.match(aplicativo, new RegExp(`addCustomFont\\(this, "${fonte}"`));
    }
    // React Native would otherwise have made its client already.
    assert.match(aplicativo, /setOkHttpClientFactory\(ClienteHttp\)[\s\S]*loadReactNative/);
    const cliente = readFileSync(path.join(base, 'java/br/com/qavduzava/app/ClienteHttp.kt'), 'utf8');
    assert.match(cliente, /maxRequestsPerHost = 50/);
    // A sale that is sent once, a line that died, answers that nobody keeps.
    assert.match(cliente, /\.addInterceptor\(UmaVez\(linhas\)\)[\s\S]*isOneShot\(\) = true/);
    assert.match(cliente, /\.dns\(PrimeiroIpv4\)/);
    assert.match(cliente, /\.pingInterval\(20, TimeUnit\.SECONDS\)/);
    assert.match(cliente, /createClientBuilder\(\)/);
    assert.ok(existsSync(path.join(base, 'res/mipmap-anydpi-v26/ic_launcher.xml')), 'adaptive icon');
    assert.ok(existsSync(path.join(base, 'res/drawable-mdpi/notification_icon.png')), 'notification icon');
  } finally {
    rmSync(copia, { recursive: true, force: true });
  }
}

principal().catch((erro) => {
  console.error(erro);
  process.exitCode = 1;
});
