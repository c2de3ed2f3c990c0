/** The private half lies open in this repository: the key is good for the local service alone. */
const LOCAL_SERVICE_KEY =
  'MIIBojANBgkqhkiG9w0BAQEFAAOCAY8AMIIBigKCAYEAybshhlmXaVad3o388iNfFMXTDuJjMGYFVRhm8b39QrWoTLxe' +
  'ftBMwSE857gvG9yTU23DVNf9ZMBySzeSiPF/Pg/RY8KJ1/2HMcTQtAY/BDj8YjiA0BsTXxzlIrLJBP1IcFsv0pIstUS5' +
  'DM85VnG2F5BFKSqyyre1NHxhsq5Ghd+ox+zlZSg8nI5GwY0IqT9sYF0vxCwrkcy0oSolrOIi1MnOOufEDGbxZ881FDkg' +
  'PxtiU9762T2bwLgxm8Wc+cgil2WUDVmBRYCB/cvdnF23iOrjLAK3WtfJbUr6V1smzH9RMWQ6ufcvU/0sphEMF+eHlIQc' +
  'sh1K++21aBT69Z+gfsxVqkCjqxhmwBq6I9dOXi+Yb264GgacVgtc82tfxHQku/pr3mc1cxP+uQqLsom2qWzBTUU5MGDm' +
  'eCs+cTpZMsEopnDaXzSq1FY3P372TBTgHoIhtZRkSOyEP7ypHB0orOHmZJsg6rUuUrL5PPv3tpvKHcpvf+2Q5KKj2ceH' +
  'C9XRAgMBAAE=';

/**
 * Over plain HTTP, Web Crypto works on one's own machine alone. A deployed page trusts only the key
 * that it was built with.
 */
export const DEFAULT_OWNER_KEY = window.location.protocol === 'http:' ? LOCAL_SERVICE_KEY : '';
