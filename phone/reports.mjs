// Records what monitoring, analytics and crash reports receive. No personal data may get there.

const reporters = /^(Dd|RNFB(Analytics|Crashlytics))/;

/** Fields of customers and cards that identify a person or could be used to pay. */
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
    /** Wraps a native function. If its module sends reports, its arguments are recorded. */
    watch: (module, name, call) =>
      reporters.test(module)
        ? (...values) => {
            // Leaves out numbers, because a time could have the same digits as the end of a card's number.
            const told = (_key, value) => (typeof value === 'number' ? 0 : value);
            reports.push(`${module}.${name} ${JSON.stringify(values, told)}`);
            return call(...values);
          }
        : call,
    find: (text) => reports.find((report) => report.includes(text)),
    /** Finds reports that quote personal data of this customer. */
    findLeaks(held) {
      const secrets = [...new Set(findSecrets(held))].map((secret) =>
        secret.replace(/[^\p{L}\d]/gu, '\\$&'),
      );
      const quoted = new RegExp(`(?<![\\w.-])(${secrets.join('|')})(?![\\w-])`, 'i');
      return secrets.length ? reports.filter((report) => quoted.test(report)) : [];
    },
  };
}
