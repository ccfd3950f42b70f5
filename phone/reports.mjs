// What monitoring, analytics and crash reports are given. Nobody may learn there who a customer is.

const reporters = /^(Dd|RNFB(Analytics|Crashlytics))/;

/** Members of what the shop and the phone hold of a customer by which a stranger would know them, or pay. */
const personal =
  /^(firstName|lastName|address[12]|phone|email|customerEmail|password|userToken|token|obfuscatedCardNumber)$/;

function findSecrets(held, name = '') {
  if (Object(held) !== held) {
    return held && personal.test(name) ? [String(held).replace(/^\*+/, '')] : [];
  }
  return Object.entries(held).flatMap(([key, value]) => findSecrets(value, key));
}

export function createReports() {
  const reports = [];
  return {
    /** The same native function; what a reporter's one has been told is kept. */
    watch: (module, name, call) =>
      reporters.test(module)
        ? (...values) => {
            // Times hold any four digits.
            const told = (_key, value) => (typeof value === 'number' ? 0 : value);
            reports.push(`${module}.${name} ${JSON.stringify(values, told)}`);
            return call(...values);
          }
        : call,
    find: (text) => reports.find((report) => report.includes(text)),
    /** Reports that quote what is held of a customer. */
    findLeaks(held) {
      const secrets = [...new Set(findSecrets(held))].map((secret) =>
        secret.replace(/[^\p{L}\d]/gu, '\\$&'),
      );
      const quoted = new RegExp(`(?<![\\w.-])(${secrets.join('|')})(?![\\w-])`, 'i');
      return secrets.length ? reports.filter((report) => quoted.test(report)) : [];
    },
  };
}
