/**
 * Rewrites the app's build.gradle as text while Expo generates the Android project. A release
 * entry goes to the top of signingConfigs, the release build type then chooses between it and the
 * debug key, and a warning is added at the end. A pattern that isn't found stops the build setup
 * with an error, since replace alone would leave the file unchanged without a word.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

// Read when the app is built, so that no password stands in a generated file.
const CHAVE = `
        release {
            if (System.getenv('QAV_KEYSTORE')) {
                storeFile rootDir.toPath().parent.resolve(System.getenv('QAV_KEYSTORE')).toFile()
                storePassword System.getenv('QAV_KEYSTORE_SENHA')
                keyAlias System.getenv('QAV_KEYSTORE_CHAVE')
                keyPassword System.getenv('QAV_KEYSTORE_SENHA')
            }
        }`;

const AVISO = `
gradle.taskGraph.whenReady { tarefas ->
    if (!System.getenv('QAV_KEYSTORE') && tarefas.allTasks.any { it.name ==~ /(package|bundle|sign)Release.*/ }) {
        logger.warn('\\nSigned with the public debug key: this package is for trying out only. QAV_KEYSTORE names a key of your own.\\n')
    }
}
`;

/** Signs the release with the key that QAV_KEYSTORE names. */
module.exports = function withAssinatura(config) {
  return withAppBuildGradle(config, (mod) => {
    const trocar = (texto, de, para) => {
      if (!de.test(texto)) throw new Error(`The Android template has changed: ${de} is not in build.gradle.`);
      return texto.replace(de, para);
    };
    let texto = mod.modResults.contents;
    texto = trocar(texto, /signingConfigs \{/, `signingConfigs {${CHAVE}`);
    // The match starts at buildTypes, so the release block just added to signingConfigs isn't
    // taken for the build type. $1 puts back all that stood before the signing config.
    texto = trocar(
      texto,
      /(buildTypes \{[\s\S]*?release \{[\s\S]*?signingConfig )signingConfigs\.debug/,
      "$1System.getenv('QAV_KEYSTORE') ? signingConfigs.release : signingConfigs.debug",
    );
    mod.modResults.contents = texto + AVISO;
    return mod;
  });
};
