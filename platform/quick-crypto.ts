/** The browser and Node.js have Web Crypto built in: there is nothing to install. */
export function install() {}
